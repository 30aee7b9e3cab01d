#pragma once

#include "Core/DataModel/References/CreditCardType.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/UIViewController.h"

class CVCInfoViewController;

class CVCInfoViewControllerDelegate
{
public:
    virtual ~CVCInfoViewControllerDelegate() = default;
    virtual void cvcInfoViewControllerDidFinish(CVCInfoViewController &screen) = 0;
};

// Shows where the security code is on a card. A phone presents it modally, a tablet in a popover.
class CVCInfoViewController : public UIViewController
{
public:
    // Null stands for no type.
    explicit CVCInfoViewController(const CreditCardType *cardType);

    // Without a delegate, the screen dismisses itself.
    void setDelegate(Weak<CVCInfoViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }
    void actionClose();

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    bool accessibilityPerformEscape() override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

private:
    void arrangeForPhone(const std::shared_ptr<UIView> &title, const std::shared_ptr<UIView> &description);
    void arrangeForTablet(const std::shared_ptr<UIView> &title, const std::shared_ptr<UIView> &description);
    void reset();
    void flipCard();
    void growMarker();
    QRectF markerFrame(double width) const;

    const bool isCodeOnFront_;
    const std::shared_ptr<UIView> cardContainerView_, cvcMarker_;
    const std::shared_ptr<UIImageView> cardImageView_;
    Weak<CVCInfoViewControllerDelegate> delegate_;
    Subscription pendingFlip_;
};
