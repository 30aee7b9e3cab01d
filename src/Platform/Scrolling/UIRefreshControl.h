#pragma once

#include "Platform/Controls/UIControl.h"
#include "Platform/Text/AttributedString.h"

class UIActivityIndicatorView;
class UILabel;
class UIScrollView;

// Stands above the content of the scroll view that it is in. Drawn down far enough, it says ValueChanged and stays in
// sight until the refreshing has ended.
class UIRefreshControl : public UIControl
{
public:
    UIRefreshControl();

    bool isRefreshing() const { return refreshing_; }
    void beginRefreshing();
    void endRefreshing();
    void setAttributedTitle(const AttributedString &title);

    void layoutSubviews() override;
    void tintColorDidChange() override;

protected:
    void didMoveToSuperview() override;

private:
    void contentMoved();
    void setRoom(double room);

    std::shared_ptr<UIActivityIndicatorView> spinner_;
    std::shared_ptr<UILabel> title_;
    Weak<UIScrollView> scroll_;
    Subscription scrolled_;
    bool refreshing_ = false;
    double addedInset_ = 0; // that the content leaves for it
};
