#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

class RZStartupLoginBanner;
class UIButton;
class UILabel;
struct UserProfileChange;

class RZStartupLoginBannerDelegate
{
public:
    virtual ~RZStartupLoginBannerDelegate() = default;
    virtual void startupLoginBannerDidTapLogin(RZStartupLoginBanner &banner) = 0;
    // The delegate adds or removes the banner's space. Called inside the animation, if there is one.
    virtual void startupLoginBannerDidBecomeVisible(RZStartupLoginBanner &banner, bool isVisible) = 0;
};

// Invites a user who has never signed in to do so, greets them afterwards and then folds away for good.
class RZStartupLoginBanner : public SSVContainerView
{
public:
    explicit RZStartupLoginBanner(Weak<RZStartupLoginBannerDelegate> delegate);
    const Fields &fields() const override;

    bool isCollapsed() const { return isCollapsed_; }
    void setPercent(int percent);

    // Both flags are stored, and are never reset.
    static bool wasClosedByTheUser();
    static bool wasEverAuthenticated();

private:
    static const SSVShippedLayout shippedLayout;

    std::shared_ptr<UIView> makeLayout();
    QString labelMarkup() const;
    void bindTexts();
    void languageDidChange() override;
    void login();
    void userProfileChanged(const UserProfileChange &change);
    void showWelcomeMessage();
    bool shouldCollapse() const;
    void updateCollapsedStatus(bool animated);
    void fold();

    const Weak<RZStartupLoginBannerDelegate> delegate_;
    std::shared_ptr<UILabel> label_;
    std::shared_ptr<UIButton> signInButton_; // of the shipped layout
    int percent_ = 50;
    bool isCollapsed_ = false;
    enum class Greeting { None, Showing, Over } greeting_ = Greeting::None;
    Subscription welcomeMessageTimer_;
    Subscriptions observers_;
};
