#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/Loading/LoadingViewDelegate.h"

class ResvanaActivityView;
class UIButton;
class UILabel;

// The loading sheet's content: the brand animation, a message, a selling point and an optional cancel button.
class LoadingViewController : public UIViewController
{
public:
    void loadView() override;
    void viewDidLoad() override;

    bool isLoading() const { return loading_; }
    // Does nothing if the arguments are unchanged.
    void setLoading(bool loading, const QString &message = {}, bool withUSPs = false, bool withCancelButton = false,
                    Weak<LoadingViewDelegate> delegate = {});
    void didTapCloseButton();

private:
    class Cover;

    void arrange(UIView &box);
    void applyAppearance();
    void updateUSPMessage();

    std::shared_ptr<ResvanaActivityView> resvanaActivityView_;
    std::shared_ptr<UILabel> loadingLabel_, uspLabel_;
    std::shared_ptr<UIButton> cancelButton_;
    Weak<LoadingViewDelegate> delegate_;
    Subscription uspTimer_;
    bool loading_ = false;
};
