/*
 * Tracks how far a scroll view is pulled and turns that into a state, a status text and a top
 * inset. Scrolling switches between Normal and Pulling; letting go far enough asks the delegate,
 * and its consent leads to Loading. The owner then reports the end of loading, which restores
 * Normal. The scroll view's inset is the sum of extraInsets_ and offset_, so the owner should
 * change its own insets through setExtraInsets.
 */
#include "UI/Presentation/Panels/ORBRefreshTableHeaderView.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Storage/UserDefaults.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// A pull of 65 triggers a refresh; 60 of it stays open while loading.
static constexpr double threshold = 65, bandHeight = 60;

// addLabel runs while the members are still being initialised, so it may use only the base view.
ORBRefreshTableHeaderView::ORBRefreshTableHeaderView(const QRectF &frame, const QString &arrowImageName,
                                                     const QColor &textColor)
    : UIView(frame), lastUpdatedLabel_(addLabel(resvanaBodySmallerLight(), textColor, 30)),
      statusLabel_(addLabel(resvanaBodyBold(), textColor, 48)), arrowImage_(std::make_shared<CALayer>()),
      activityView_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray))
{
    const double height = frame.height();
    setAutoresizingMask(FlexibleWidth);
    setBackgroundColor(QColor(226, 231, 237));
    arrowImage_->setFrame({25, height - 65, 30, 55});
    arrowImage_->setContentsGravity(ContentsGravity::ResizeAspect);
    arrowImage_->setContents(UIImage::named(arrowImageName).bitmap());
    layer()->addSublayer(arrowImage_);
    activityView_->setFrame({25, height - 38, 20, 20});
    addSubview(activityView_);
    // No delegate is set yet, so the date line stays empty until refreshLastUpdatedDate() or a
    // later return to Normal.
    setState(State::Normal);
}

// `fromBottom` is the distance from the header's bottom edge to the label's top. The arrow ends at
// 55, and the margin of 58 on both sides keeps the centred text clear of it.
std::shared_ptr<UILabel> ORBRefreshTableHeaderView::addLabel(const UIFont &font, const QColor &color, double fromBottom)
{
    constexpr double besideArrow = 58;
    auto label = std::make_shared<UILabel>(
        inset(QRectF(0, bounds().height() - fromBottom, bounds().width(), 20), besideArrow, 0));
    label->setAutoresizingMask(FlexibleWidth);
    label->setFont(font);
    label->setMinimumScaleFactor(0.6);
    label->setTextColor(color);
    label->setShadowColor(QColor::fromRgbF(0.9f, 0.9f, 0.9f));
    label->setShadowOffset({0, 1});
    label->setTextAlignment(TextAlignment::Center);
    addSubview(label);
    return label;
}

bool ORBRefreshTableHeaderView::isLoading()
{
    return delegate_ && delegate_->orbRefreshTableHeaderDataSourceIsLoading(*this);
}

// The distance the content is pulled below its rest position.
double ORBRefreshTableHeaderView::pulled(const UIScrollView &scrollView) const
{
    // With a top inset of 20, a content offset of -80 is a pull of 60. offset_ is not subtracted,
    // so the open band counts as pulled.
    return -scrollView.contentOffset().y() - extraInsets_.top;
}

void ORBRefreshTableHeaderView::turnArrow(bool isUp, bool animated)
{
    UIView::animate(animated ? 0.18 : 0, [&] { arrowImage_->setTransform(QTransform().rotate(isUp ? 180 : 0)); });
}

void ORBRefreshTableHeaderView::setState(State state)
{
    switch (state) {
    case State::Pulling:
        showTranslation(*statusLabel_, "release_to_refresh");
        turnArrow(true, true);
        break;
    case State::Normal:
        showTranslation(*statusLabel_, "pull_to_refresh");
        // Only an arrow that was pointing up in view turns back visibly. After loading it was
        // hidden, so it is reset at once. This needs the old state, which is why state_ is stored
        // last.
        turnArrow(false, state_ == State::Pulling);
        arrowImage_->setHidden(false);
        activityView_->stopAnimating();
        refreshLastUpdatedDate();
        break;
    case State::Loading:
        showTranslation(*statusLabel_, "loading");
        arrowImage_->setHidden(true);
        activityView_->startAnimating();
        break;
    }
    state_ = state;
}

void ORBRefreshTableHeaderView::refreshLastUpdatedDate()
{
    const auto updated = delegate_ ? delegate_->orbRefreshTableHeaderDataSourceLastUpdated(*this) : std::nullopt;
    if (!updated) {
        lastUpdatedLabel_->setText({});
        return;
    }
    if (!updated->isValid())
        return;
    static constexpr DateStyle shortDateAndTime{"yMdjmm", DateStyle::Form::Template};
    lastUpdatedLabel_->setText(joinedTexts(translatedStringForTag("last_updated"),
                                           inDisplayFormat(*updated, DisplayFormat::dMMMjmm, shortDateAndTime)));
    UserDefaults::standard()->set("ORBRefreshTableView_LastRefresh", lastUpdatedLabel_->text());
}

void ORBRefreshTableHeaderView::orbRefreshScrollViewDidScroll(UIScrollView &scrollView)
{
    const double way = pulled(scrollView);
    if (state_ == State::Loading) {
        // While loading, the inset follows the content: a pull of 25 reserves 25, and scrolling
        // further up closes the band instead of leaving a gap.
        setOffset(std::clamp(way, 0.0, bandHeight), scrollView);
        return;
    }
    if (!scrollView.isDragging())
        return;
    // The delegate may be loading without this header showing it; the prompts then stay unchanged.
    if (!isLoading()) {
        // Both comparisons are strict, so a pull of exactly 65 changes nothing here.
        if (state_ == State::Pulling && way < threshold && way > 0)
            setState(State::Normal);
        else if (state_ == State::Normal && way > threshold)
            setState(State::Pulling);
    }
    setOffset(0, scrollView);
}

void ORBRefreshTableHeaderView::orbRefreshScrollViewDidEndDragging(UIScrollView &scrollView)
{
    // The decision rests on the distance at release, not on state_, and a pull of exactly 65 is
    // enough.
    if (pulled(scrollView) < threshold || isLoading())
        return;
    if (delegate_ && delegate_->orbRefreshTableHeaderShouldRefresh(*this))
        showLoading(scrollView, true);
}

void ORBRefreshTableHeaderView::showLoading(UIScrollView &scrollView, bool animate)
{
    // The state comes first, so that a scroll callback caused by the new inset takes the loading
    // branch and does not reset the offset to 0.
    setState(State::Loading);
    UIView::animate(animate ? 0.2 : 0, [&] { setOffset(bandHeight, scrollView); });
}

// The owner must call this when loading ends, also after a failure, because nothing else here
// leaves the Loading state.
void ORBRefreshTableHeaderView::orbRefreshScrollViewDataSourceDidFinishedLoading(UIScrollView &scrollView)
{
    UIView::animate(0.3, [&] { setOffset(0, scrollView); });
    setState(State::Normal);
}

void ORBRefreshTableHeaderView::setExtraInsets(const UIEdgeInsets &insets, UIScrollView &scrollView)
{
    extraInsets_ = insets;
    updateEffectiveInsets(scrollView);
}

void ORBRefreshTableHeaderView::setOffset(double height, UIScrollView &scrollView)
{
    // Scroll callbacks arrive constantly, so an unchanged offset does not touch the scroll view.
    if (height == offset_)
        return;
    offset_ = height;
    updateEffectiveInsets(scrollView);
}

// Writes the whole inset: an extra top of 20 and an open band of 60 give 80. An inset set directly
// on the scroll view is overwritten.
void ORBRefreshTableHeaderView::updateEffectiveInsets(UIScrollView &scrollView) const
{
    UIEdgeInsets insets = extraInsets_;
    insets.top += offset_;
    scrollView.setContentInset(insets);
}
