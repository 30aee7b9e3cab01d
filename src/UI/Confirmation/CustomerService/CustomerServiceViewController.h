#pragma once

#include "Platform/Views/UIViewController.h"

class RZCompletedResvana;

// The lower part of the phone's confirmation: customer service, then rating, sharing and feedback. It isn't a screen:
// the owner places its view, which sizes itself, and presents what the rows open. Create it with make_shared.
class CustomerServiceViewController : public Object
{
public:
    CustomerServiceViewController(std::shared_ptr<RZCompletedResvana> resvana,
                                  Weak<UIViewController> owningViewController, bool presentedFromPushNotification);

    // Built on first use.
    const std::shared_ptr<UIView> &view();
    // Call it when the stored reservation changes.
    void setResvana(std::shared_ptr<RZCompletedResvana> resvana);
    // Leaves the PIN out of the header, for pictures that are shared.
    void setHidesPin(bool hides);
    // Without a review primer, the place where it would be.
    QRectF rectForReviewPrimerViewInView(const UIView &other);

    bool wasResvanaModified() const { return resvanaModified_; }
    bool wasResvanaCancelled() const { return resvanaCancelled_; }

private:
    void reload();
    std::shared_ptr<UIView> makeManageRow();
    std::shared_ptr<UIView> makeContactRows();
    std::shared_ptr<UIView> makeApplicationRows();

    void launchManageResvana();
    void mailToCustomerService();
    void callSupportNumber(const QString &number, bool isLocal);
    void shareApp();
    void emailAppFeedback();

    std::shared_ptr<RZCompletedResvana> resvana_;
    const Weak<UIViewController> owningViewController_;
    const bool presentedFromPushNotification_;
    const bool reviewPrimerExperimentEnabled_;
    std::shared_ptr<UIView> view_, content_, reviewPrimerView_;
    bool hidesPin_ = false;
    bool resvanaModified_ = false;
    bool resvanaCancelled_ = false;
};
