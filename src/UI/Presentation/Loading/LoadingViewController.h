#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/Loading/LoadingViewDelegate.h"

class ResvanaActivityView;
class UIButton;
class UILabel;

// What a loading sheet looks like: a box with the brand's animation, a message, something that speaks for us, and a way
// out if there is one.
class LoadingViewController : public UIViewController
{
public:
    void loadView() override;
    void viewDidLoad() override;

    bool isLoading() const { return loading_; }
    // Nothing begins anew when nothing would look different.
    void setLoading(bool loading, const QString &message = {}, bool withUSPs = false, bool withCancelButton = false,
                    Weak<LoadingViewDelegate> delegate = {});
    void didTapCloseButton();

private:
    class Cover;

    void arrange(UIView &box);
    void dress();
    void updateUSPMessage();

    std::shared_ptr<ResvanaActivityView> resvanaActivityView_;
    std::shared_ptr<UILabel> loadingLabel_, uspLabel_;
    std::shared_ptr<UIButton> cancelButton_;
    Weak<LoadingViewDelegate> delegate_;
    Subscription uspTimer_;
    bool loading_ = false;
};
