/*
 * Shows one navigation item's title, bar items and back button, and moves them when screens
 * change. build() takes the views from the item and runs again whenever the item reports a change;
 * layoutSubviews() then places the trailing items, the back button with the leading items, and
 * finally the title in the room left over. Positions are worked out from left to right and passed
 * through inReadingDirection(). moveTo() and leaveArrowTo() handle transitions through transforms,
 * alpha and the arrow's visibility, without a new layout.
 */
#include "Platform/Containers/Navigation/NavigationBarContent.h"

#include "Platform/Containers/Navigation/BackButton.h"
#include "Platform/Containers/Navigation/SpokenTitle.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Layers/Animation/CATransaction.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"

static constexpr double barMargin = 8;
static constexpr double itemGap = 8;

NavigationBarContent::NavigationBarContent(std::shared_ptr<UINavigationItem> item,
                                           std::shared_ptr<UINavigationItem> below, std::function<void()> goBack)
    : item_(std::move(item)), below_(std::move(below)), titleLabel_(std::make_shared<UILabel>())
{
    setAutoresizingMask(FlexibleSize);
    titleLabel_->setAccessibilityTraits(TraitHeader);
    if (below_) {
        backButton_ = std::make_shared<BackButton>();
        backButton_->onTap(std::move(goBack));
        // A new layout is enough here, since layoutSubviews() asks backButtonTitle() for the
        // current name.
        nameChanged_ = below_->observeAppearance([this](bool) { setNeedsLayout(); });
    }
    build();
    // Cross-dissolves only while in a window; otherwise the views are replaced at once.
    appearanceChanged_ = item_->observeAppearance([this](bool animated) {
        if (animated && window()) {
            const auto self = sharedPointerTo(*this);
            UIView::transition(self, 0.25, UIViewTransition::CrossDissolve, [this] { build(); });
        } else {
            build();
        }
    });
}

void NavigationBarContent::build()
{
    const auto replace = [this](Views &views, const UINavigationItem::Items &items) {
        // The old list is emptied before new views are added. A view that has since moved to
        // another parent is left there.
        for (const auto &view : std::exchange(views, {})) {
            if (view->superview() == this)
                view->removeFromSuperview();
        }
        for (const auto &item : items) {
            if (item->view()) {
                views.push_back(item->view());
                addSubview(item->view());
            }
        }
    };
    replace(leading_, item_->leftBarButtonItems());
    replace(trailing_, item_->rightBarButtonItems());
    const std::shared_ptr<UIView> title = item_->titleView() ? item_->titleView() : titleLabel_;
    if (title_ && title_ != title && title_->superview() == this)
        title_->removeFromSuperview();
    title_ = title;
    titleLabel_->setText(item_->title());
    if (const QString spoken = spokenTitle(*item_); !spoken.isEmpty()) {
        title_->setAccessibilityLabel(spoken);
        title_->setAccessibilityTraits(TraitHeader); // a screen is read from its heading on
    }
    addSubview(title_);
    if (backButton_) {
        // Whether the button has a superview also tells placeItems() and layoutSubviews() if it
        // takes up room.
        if (item_->showsBackButton())
            addSubview(backButton_);
        else
            backButton_->removeFromSuperview();
    }
    setNeedsLayout();
}

// Styles only the built-in label; a custom title view keeps its own look.
void NavigationBarContent::setTitleAttributes(const TextAttributes &attributes)
{
    titleLabel_->setFont(attributes.font.value_or(UIFont::systemFont(17, UIFontWeight::Semibold)));
    titleLabel_->setTextColor(attributes.color.value_or(Qt::black));
    setNeedsLayout();
}

// Needs below_, so call it only when there is a back button. A back item's title wins even if it
// is empty, which leaves just the arrow.
QString NavigationBarContent::backButtonTitle() const
{
    if (below_->backBarButtonItem())
        return below_->backBarButtonItem()->title();
    return below_->title().isEmpty() ? UIApplication::shared().systemText("Back") : below_->title();
}

// Returns the width that the items occupy on their side.
double NavigationBarContent::placeItems(bool isLeading)
{
    // Starts at the back button's far edge: a button 78 wide begins at 8 and ends at 86.
    double x = isLeading && backButton_ && backButton_->superview() ? backButton_->frame().width() + barMargin : 0;
    const auto &items = isLeading ? item_->leftBarButtonItems() : item_->rightBarButtonItems();
    for (const auto &item : items) {
        const QSizeF size = item->size();
        if (item->view()) {
            // The first item gets the edge margin, later ones the gap. Two trailing items 30 wide
            // in a bar of 320 start at 282 and 244, and the result is 76. A side without items
            // gives 0.
            x += x == 0 ? barMargin : itemGap;
            const double left = isLeading ? x : bounds().width() - x - size.width();
            const QPointF corner = UIScreen::main().aligned({left, (bounds().height() - size.height()) / 2});
            item->view()->setFrame(inReadingDirection({corner, size}));
        }
        x += size.width();
    }
    return x;
}

void NavigationBarContent::layoutSubviews()
{
    const double width = bounds().width(), height = bounds().height();
    // A custom title view that already has a size keeps its width if there is room; otherwise it
    // is measured like the label.
    const bool hasOwnSize = title_ != titleLabel_ && !title_->bounds().isEmpty();
    const QSizeF titleSize = hasOwnSize ? title_->bounds().size() : title_->sizeThatFits({width, height});
    const double titleHeight = title_ == titleLabel_ ? height : std::min(height, titleSize.height());
    double titleWidth = titleSize.width();
    const double end = width - placeItems(false) - itemGap;
    double start = 0;
    // Tries a back button name: resizes the button, places the leading items after it and tells
    // whether the title still fits at its full width. Each try overwrites the frames of the one
    // before.
    const auto placeStart = [&](const QString &name) {
        backButton_->setTitle(name);
        const double room = width - 2 * barMargin;
        backButton_->setFrame(
            inReadingDirection({barMargin, 0, std::min(room, backButton_->sizeThatFits({}).width()), height}));
        start = placeItems(true) + itemGap;
        return start + titleWidth <= end;
    };
    if (!backButton_ || !backButton_->superview()) {
        start = placeItems(true) + itemGap;
    } else if (const QString name = backButtonTitle();
               (!placeStart(name) || start > (width - titleWidth) / 2) && !name.isEmpty()) {
        // A long back button title must neither cut the title short nor push it aside.
        if (!placeStart(UIApplication::shared().systemText("Back")))
            placeStart({});
    }
    // Only now is the title shortened; the tries above need its full width.
    titleWidth = std::max(0.0, std::min(titleWidth, end - start));
    // Centred if possible, otherwise moved just clear of the sides: with start 128 and end 312, a
    // title 120 wide goes to 128 instead of 100. The inner maximum keeps the upper bound from
    // falling below start, which std::clamp requires, when the two sides overlap.
    const double x = std::clamp((width - titleWidth) / 2, start, std::max(start, end - titleWidth));
    const QPointF corner = UIScreen::main().aligned({x, (height - titleHeight) / 2});
    title_->setFrame(inReadingDirection({corner.x(), corner.y(), titleWidth, titleHeight}));
}

bool NavigationBarContent::hasArrow() const
{
    return backButton_ && item_->showsBackButton();
}

// Hides this arrow while the other content has one, so that two arrows don't overlap in a
// transition, and shows it again otherwise.
void NavigationBarContent::leaveArrowTo(const NavigationBarContent &other)
{
    if (backButton_)
        backButton_->setArrowHidden(other.hasArrow());
}

// The old content finishes fading out before the new one fades in, so that titles don't overlap.
static void fade(UIView &view, double alpha)
{
    const CATransaction *outer = CATransaction::current();
    // Without an animated transaction around the call, the alpha changes at once.
    if (!outer || !outer->movement) {
        view.setAlpha(alpha);
        return;
    }
    // In a movement of 0.4 seconds, fading out takes the first 0.2 and fading in waits 0.2 before
    // it starts.
    const double half = outer->movement->duration / 2;
    UIView::animate({.duration = half, .delay = alpha > 0 ? half : 0, .curve = CAMediaTimingFunction::linear()},
                    [&] { view.setAlpha(alpha); });
}

// Puts the content in its resting place or in one of the two places beside it, where it is
// transparent. Called inside an animated transaction, fade() takes its timing from that movement.
// Distances are given for left to right, and direction flips them.
void NavigationBarContent::moveTo(Place place, bool keepsArrow)
{
    const double direction = isRightToLeft() ? -1 : 1, half = bounds().width() / 2;
    const double alpha = place == Place::Shown ? 1 : 0;
    const auto shift = [&](UIView &view, double distance) {
        view.setTransform(QTransform::fromTranslate(direction * distance, 0));
    };
    // Takes a centred title to the bar's leading margin: with a width of 320 and a title of 120
    // the distance is 92, from 100 to 8. A title too wide for that stays put.
    const double toBackButton = std::max(0.0, half - barMargin - title_->frame().width() / 2);
    shift(*title_, place == Place::Below ? -toBackButton : place == Place::Above ? half : 0);
    fade(*title_, alpha);
    if (backButton_) {
        shift(*backButton_->titleLabel(), place == Place::Below ? -half : place == Place::Above ? half / 2 : 0);
        // With keepsArrow only the label fades, so the arrow stays visible throughout; otherwise
        // the whole button fades.
        fade(keepsArrow ? *backButton_->titleLabel() : static_cast<UIView &>(*backButton_), alpha);
    }
    for (const Views *views : {&leading_, &trailing_}) {
        for (const auto &view : *views)
            fade(*view, alpha);
    }
}
