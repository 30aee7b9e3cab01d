#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UITapGestureRecognizer.h"
#include "UI/Deals/RZStartupDealBannerView.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/RZUI.h"
#include "iPhoneUI/ViewControllers/SecretDeals/RZGTADealsWebViewController.h"
#include "iPhoneUI/ViewControllers/SecretDeals/RZSecretDealsViewController.h"
#include "iPhoneUI/ViewControllers/SignIn/RKCInlineSignInPresenterViewController.h"

static const QString dealsEntry = QStringLiteral("gta-secret-deals");

static std::shared_ptr<UIViewController> makeDeals()
{
    if (trackVariant("gta_native_secret_deals_iphone") != 0)
        return std::make_shared<RZSecretDealsViewController>();
    return std::make_shared<RZGTADealsWebViewController>();
}

namespace {

class DealBanner : public UIViewController
{
public:
    void viewDidLoad() override
    {
        const auto banner = std::make_shared<RZStartupDealBannerView>();
        banner->setUserInteractionEnabled(true);
        banner->setIsAccessibilityElement(true);
        banner->setAccessibilityLabel(translatedStringForTag("secret_deals"));
        banner->setAccessibilityTraits(TraitButton);
        banner->addGestureRecognizer(
            std::make_shared<UITapGestureRecognizer>([] { RZUI::shared().openScreen(dealsEntry); }));
        addFillingSubview(*view(), banner);
    }
};

} // namespace

void installSecretDeals(FeatureRegistry &app)
{
    app.addMenuEntry(
        {.order = 50, .identifier = dealsEntry, .title = "secret_deals"_tag, .icon = "ricon-tag", .make = [] {
             return std::make_shared<RKCInlineSignInPresenterViewController>(makeDeals);
         }});
    app.addStartScreenPart({300, [] { return std::make_shared<DealBanner>(); }});
}
