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

    // The traveller has pulled far enough: true when loading begins.
    virtual bool orbRefreshTableHeaderShouldRefresh(ORBRefreshTableHeaderView &header) = 0;
    virtual bool orbRefreshTableHeaderDataSourceIsLoading(ORBRefreshTableHeaderView &header) = 0;
    // For lists that know when they were last up to date; invalid when they never were.
    virtual std::optional<QDateTime> orbRefreshTableHeaderDataSourceLastUpdated(ORBRefreshTableHeaderView &)
    {
        return {};
    }
};

// Stands above the content of a scroll view, whose owner passes on what happens there. Pulled down, it says whether
// letting go refreshes; while that goes on, it stays in sight.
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
    // For a refresh that the screen begins by itself.
    void showLoading(UIScrollView &scrollView, bool animate);
    void refreshLastUpdatedDate();

    // The insets that the scroll view has without the header.
    const UIEdgeInsets &extraInsets() const { return extraInsets_; }
    void setExtraInsets(const UIEdgeInsets &insets, UIScrollView &scrollView);

private:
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
    double offset_ = 0; // of the band that is kept open for the header
    State state_ = State::Normal;
};
