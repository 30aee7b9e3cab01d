/*
 * Shows review scores by question in a grid of two columns, above a button with a spinner beside
 * it. The grid asks this cell for its items, which come straight from the shared breakdown, so a
 * new reviewer type or a call from the waiter needs just a reload. The constructor prepares the
 * grid, its height constraint and the spinner, and then loads the layout. makeLayout() arranges
 * those parts and supplies the button that the base class connects.
 */
#include "UI/Reviews/Headers/HotelReviewSummaryTableHeaderViewLeftAlign.h"

#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Scores/HotelReviewCollectionViewCell.h"

namespace {

constexpr const char *leftAlignComponent = "HotelReviewSummaryTableHeaderViewLeftAlign";
// Three rows of 36, as the item size below is a third of the grid's height.
constexpr double scoresHeight = 108;
const QString breakdownCellIdentifier = QStringLiteral("HotelReviewBreakDownCollectionViewCell");

std::shared_ptr<UICollectionView> makeBreakdownCollectionView()
{
    const auto layout = std::make_shared<UICollectionViewFlowLayout>();
    // The item width below subtracts this gap, so the two must be read from the same layout.
    layout->setMinimumInteritemSpacing(24);
    // With space between lines, three rows of a third each would no longer fit the height.
    layout->setMinimumLineSpacing(0);
    auto collection = std::make_shared<UICollectionView>(QRectF(), layout);
    collection->setBackgroundColor(Qt::transparent);
    collection->registerClassForCellWithReuseIdentifier<HotelReviewCollectionViewCell>(breakdownCellIdentifier);
    return collection;
}

std::shared_ptr<UIButton> makeGuidelinesButton()
{
    const QString title = translatedStringForTag("ios_reviews_know_why");
    AttributedString text(IconGlyph::boldCheck, {.font = resvanaFontWithSize(15), .color = QColor(Qt::white)});
    text.append({"  " + title, {.font = UIFont::boldSystemFont(14), .color = QColor(Qt::white)}});
    auto button = std::make_shared<UIButton>();
    button->setAttributedTitle(text);
    // The plain title keeps the glyph out of what is spoken.
    button->setAccessibilityLabel(title);
    button->setContentEdgeInsets({6, 10, 6, 10});
    button->setBackgroundColor(resvanaBrightBlueColor());
    button->layer()->setCornerRadius(4);
    return button;
}

} // namespace

// Ties makeLayout() to the same component name that the constructor hands to the base class.
const SSVShippedLayout
    HotelReviewSummaryTableHeaderViewLeftAlign::shippedLayout(leftAlignComponent,
                                                              &HotelReviewSummaryTableHeaderViewLeftAlign::makeLayout);

// The breakdown must not be null, because it is dereferenced for the waiter.
HotelReviewSummaryTableHeaderViewLeftAlign::HotelReviewSummaryTableHeaderViewLeftAlign(
    std::shared_ptr<const ReviewScoreBreakdown> breakdown)
    : HotelReviewSummaryTableHeaderView(leftAlignComponent), breakdown_(std::move(breakdown)),
      breakdownCollectionView_(makeBreakdownCollectionView()),
      scoresHeight_(breakdownCollectionView_->height() == scoresHeight),
      actionSpinner_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray)),
      waiter_(*this, *breakdown_, [this] { breakdownCollectionView_->reloadData(); })
{
    breakdownCollectionView_->setDataSource(this);
    breakdownCollectionView_->setDelegate(this);
    // Comes last, since makeLayout() uses the grid, the height constraint and the spinner, which
    // do not exist yet while the base constructor runs.
    loadLayout();
}

std::shared_ptr<UIView> HotelReviewSummaryTableHeaderViewLeftAlign::makeLayout()
{
    constexpr double margin = 20, gap = 12;
    // Fills the base class's member, which loadLayout() checks before it connects the tap.
    actionButton_ = makeGuidelinesButton();
    auto root = std::make_shared<UIView>();
    const auto &bars = breakdownCollectionView_;
    addConstrainedSubviews(*root, {bars, actionButton_, actionSpinner_});
    // The bottom constraint is weaker than the default low priority, so it is the one to give way
    // when the cell's height differs from that of its content. The button starts at 12 + 108 + 4 =
    // 124 with the scores and at 16 without them.
    activate({
        bars->top() == root->top() + gap,
        bars->leading() == root->leading() + margin,
        bars->trailing() == root->trailing() - margin,
        scoresHeight_,
        actionButton_->top() == bars->bottom() + 4,
        actionButton_->leading() == bars->leading(),
        (actionButton_->bottom() == root->bottom() - gap).withPriority(UILayoutPriorityDefaultLow - 1),
        actionSpinner_->leading() == actionButton_->trailing() + gap,
        actionSpinner_->centerY() == actionButton_->centerY(),
    });
    return root;
}

void HotelReviewSummaryTableHeaderViewLeftAlign::setReviewerType(const QString &customerType)
{
    reviewerType_ = customerType;
    // Cells look up their score when they are made, so those on screen must be made again.
    breakdownCollectionView_->reloadData();
}

void HotelReviewSummaryTableHeaderViewLeftAlign::setShowsScores(bool shows)
{
    // A hidden view still takes up its space in the constraints, so the height has to drop to 0 as
    // well for the button to move up.
    breakdownCollectionView_->setHidden(!shows);
    scoresHeight_->setConstant(shows ? scoresHeight : 0);
}

void HotelReviewSummaryTableHeaderViewLeftAlign::setShowsActivity(bool shows)
{
    if (shows)
        actionSpinner_->startAnimating();
    else
        actionSpinner_->stopAnimating();
}

int HotelReviewSummaryTableHeaderViewLeftAlign::collectionViewNumberOfItemsInSection(UICollectionView &, int)
{
    // A failed load empties the grid. Otherwise the names decide both the number of items and
    // their order.
    return breakdown_->loadFailed() ? 0 : int(breakdown_->criteriaNames().size());
}

std::shared_ptr<UICollectionViewCell>
HotelReviewSummaryTableHeaderViewLeftAlign::collectionViewCellForItemAtIndexPath(UICollectionView &collection,
                                                                                 const IndexPath &path)
{
    // The index fits because the item count comes from the same list.
    const QString &question = breakdown_->criteriaNames()[path.item()];
    const float score = breakdown_->criteriaScoresOrTotals(reviewerType_).value(question);
    auto cell =
        collection.dequeueReusableCellWithReuseIdentifier<HotelReviewCollectionViewCell>(breakdownCellIdentifier, path);
    // The text and the bar use the same score, so they have to be set together.
    cell->titleLabel()->setText(question + u' ' + withOneDecimal(score));
    cell->setReviewScore(score);
    return cell;
}

QSizeF HotelReviewSummaryTableHeaderViewLeftAlign::collectionViewLayoutSizeForItemAtIndexPath(
    UICollectionView &collection, UICollectionViewFlowLayout &layout, const IndexPath &)
{
    // Rounding down keeps two items in a row. A width of 335 gives (335 - 24) / 2 = 155.5, so 155,
    // and two items with their gap take 334. Rounded up to 156 they would need 336 and wrap to one
    // per row.
    const QSizeF size = collection.bounds().size();
    return {std::floor((size.width() - layout.minimumInteritemSpacing()) / 2), std::floor(size.height() / 3)};
}
