#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UITapGestureRecognizer.h"
#include "UI/Deals/RZStartupDealBannerView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Presentation/TranslatedScreen.h"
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

class DealBanner : public UIViewController, public TranslatedScreen
{
public:
    void viewDidLoad() override
    {
        const auto banner = std::make_shared<RZStartupDealBannerView>();
        banner->setUserInteractionEnabled(true);
        banner->setClipsToBounds(true);
        banner->layer()->setCornerRadius(6);
        banner->addGestureRecognizer(
            std::make_shared<UITapGestureRecognizer>([] { RZUI::shared().openScreen(dealsEntry); }));
        addFillingSubview(*view(), banner);
        title_->setAccessibilityTraits(TraitButton);
        addConstrainedSubviews(*banner, {title_});
        activate({
            title_->leading() == banner->leading() + 16,
            title_->width() == banner->width() * 0.55,
            title_->centerY() == banner->centerY(),
        });
        languageChange();
    }
    void languageChange() override { title_->setText(translatedStringForTag("secret_deals")); }

private:
    const std::shared_ptr<UILabel> title_ = styledLabel(resvanaHeading1Medium(), Qt::white, 2);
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
