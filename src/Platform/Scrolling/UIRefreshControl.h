#pragma once

#include "Platform/Controls/UIControl.h"
#include "Platform/Text/AttributedString.h"

class UIActivityIndicatorView;
class UILabel;
class UIScrollView;

// Pull-to-refresh for its parent scroll view. Sends ValueChanged when pulled far enough and stays visible until
// endRefreshing().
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
    double addedInset_ = 0; // added to the top content inset
};
