#pragma once

#include "Platform/Views/UIView.h"

class ORBRefreshTableHeaderView;
class UIActivityIndicatorView;
class UIFont;
class UILabel;
class UIScrollView;

class ORBRefreshTableHeaderDelegate
{
public:
    virtual ~ORBRefreshTableHeaderDelegate() = default;

    // Called when the user has pulled far enough. Return true if loading starts.
    virtual bool orbRefreshTableHeaderShouldRefresh(ORBRefreshTableHeaderView &header) = 0;
    virtual bool orbRefreshTableHeaderDataSourceIsLoading(ORBRefreshTableHeaderView &header) = 0;
    // For lists that track their last update; an invalid date means never.
    virtual std::optional<QDateTime> orbRefreshTableHeaderDataSourceLastUpdated(ORBRefreshTableHeaderView &)
    {
        return {};
    }
};

// A pull-to-refresh header. The scroll view's owner forwards the scroll callbacks. It stays visible while refreshing.
class ORBRefreshTableHeaderView : public UIView
{
public:
    explicit ORBRefreshTableHeaderView(const QRectF &frame, const QString &arrowImageName = QStringLiteral("blueArrow"),
                                       const QColor &textColor = QColor(87, 108, 137));

    enum class State { Pulling, Normal, Loading };
    State state() const { return state_; }

    void setDelegate(Weak<ORBRefreshTableHeaderDelegate> delegate) { delegate_ = std::move(delegate); }

    void orbRefreshScrollViewDidScroll(UIScrollView &scrollView);
    void orbRefreshScrollViewDidEndDragging(UIScrollView &scrollView);
    void orbRefreshScrollViewDataSourceDidFinishedLoading(UIScrollView &scrollView);
    // For a programmatic refresh.
    void showLoading(UIScrollView &scrollView, bool animate);
    void refreshLastUpdatedDate();

    // The insets that the scroll view has without the header.
    const UIEdgeInsets &extraInsets() const { return extraInsets_; }
    void setExtraInsets(const UIEdgeInsets &insets, UIScrollView &scrollView);

private:
    void languageDidChange() override { setState(state_); }
    std::shared_ptr<UILabel> addLabel(const UIFont &font, const QColor &color, double fromBottom);
    bool isLoading();
    double pulled(const UIScrollView &scrollView) const;
    void setState(State state);
    void turnArrow(bool isUp, bool animated);
    void setOffset(double height, UIScrollView &scrollView);
    void updateEffectiveInsets(UIScrollView &scrollView) const;

    Weak<ORBRefreshTableHeaderDelegate> delegate_;
    const std::shared_ptr<UILabel> lastUpdatedLabel_, statusLabel_;
    const std::shared_ptr<CALayer> arrowImage_;
    const std::shared_ptr<UIActivityIndicatorView> activityView_;
    UIEdgeInsets extraInsets_;
    double offset_ = 0; // the inset reserved for the header
    State state_ = State::Normal;
};
