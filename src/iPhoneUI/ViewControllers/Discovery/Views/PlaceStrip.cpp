/*
 * Shows a title above a row of cards that scrolls sideways. show() stores the cards and the
 * handler before it reloads; the collection then asks back for the count and the cells, and a tap
 * hands the stored card to the handler. Count, cells and selection all index cards_, so it may
 * change only together with a reload.
 */
#include "iPhoneUI/ViewControllers/Discovery/Views/PlaceStrip.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Presentation/Scrolling/RZCollectionView.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/SectionTitle.h"

static const QString cardIdentifier = QStringLiteral("PlaceCardCell");

static std::shared_ptr<RZCollectionView> makeStrip()
{
    constexpr double margin = 16, gap = 8;
    const auto layout = std::make_shared<UICollectionViewFlowLayout>();
    layout->setScrollDirection(UICollectionViewScrollDirection::Horizontal);
    layout->setItemSize(PlaceCardCell::size);
    layout->setMinimumLineSpacing(gap);
    layout->setSectionInset({0, margin, 0, margin});
    auto strip = std::make_shared<RZCollectionView>(QRectF(), layout);
    strip->setShowsHorizontalScrollIndicator(false);
    strip->setAlwaysBounceHorizontal(true);
    // As in UIKit, a tap on the status bar works only if one scroll view on the screen accepts it,
    // so the strip leaves it to the page.
    strip->setScrollsToTop(false);
    strip->registerClassForCellWithReuseIdentifier<PlaceCardCell>(cardIdentifier);
    return strip;
}

PlaceStrip::PlaceStrip() : title_(sectionTitle({})), collection_(makeStrip())
{
    collection_->setDataSource(this);
    collection_->setDelegate(this);
    // Only the title gets side margins here. The collection spans the full width so that cards
    // scroll to the very edge, and its section inset of 16 lines the first card up with the title.
    addFillingSubview(*this, columnOf({withMargins(title_, {0, 16, 0, 16}), collection_}, 10), {20, 0, 0, 0});
    // A scroll view has no natural height in a column, so it gets that of a card, 176.
    activate({collection_->height() == PlaceCardCell::size.height()});
}

void PlaceStrip::show(const QString &title, std::vector<PlaceCard> cards, std::function<void(const PlaceCard &)> select)
{
    title_->setText(title);
    cards_ = std::move(cards);
    select_ = std::move(select);
    // New cards start at the beginning, not where the former ones were scrolled to.
    collection_->setContentOffset({});
    collection_->reloadData();
}

std::shared_ptr<UICollectionViewCell> PlaceStrip::collectionViewCellForItemAtIndexPath(UICollectionView &collection,
                                                                                       const IndexPath &path)
{
    const auto cell = collection.dequeueReusableCellWithReuseIdentifier<PlaceCardCell>(cardIdentifier, path);
    cell->show(cards_.at(size_t(path.item())));
    return cell;
}

void PlaceStrip::collectionViewDidSelectItemAtIndexPath(UICollectionView &collection, const IndexPath &path)
{
    collection.deselectItemAtIndexPath(path, false);
    // The handler gets a reference into cards_, which is no longer valid once it calls show() on
    // this strip.
    select_(cards_.at(size_t(path.item())));
}
