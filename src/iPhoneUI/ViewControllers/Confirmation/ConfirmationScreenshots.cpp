/*
 * Sets up the helper that offers to share a screenshot of the confirmation, and makes the picture
 * that is shared. Whether WeChat is offered is decided when the helper is made, and the share
 * option passes that choice on to shareScreenshot. That method hides the PIN, renders the picture,
 * shows the PIN again and only then starts sharing.
 */
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIStackView.h"
#include "UI/Confirmation/CustomerService/CustomerServiceViewController.h"
#include "UI/Sharing/RZScreenshotSharingHelper.h"
#include "UI/Sharing/RZShareMessagePresenter.h"
#include "UI/Sharing/RZWechatShare.h"
#include "iPhoneUI/ViewControllers/Confirmation/ResvanaConfirmationViewController.h"

void ResvanaConfirmationViewController::makeScreenshotSharerIfNeeded()
{
    const bool offersWechat = RZWechatShare::shouldShowWechatShareOption();
    const char *experiment = offersWechat ? "cp_share_on_screenshot_cn_wechat_iphone" : "cp_share_on_screenshot_iphone";
    // An existing helper is kept, and the variant is then not asked for again. With variant 0 no
    // helper is made, so the next call asks once more.
    if (screenshotSharer_ || trackVariant(experiment) == 0)
        return;

    const auto share = guarded(this, [=, this] {
        shareScreenshot(offersWechat);
        trackCustomGoal(1, experiment);
    });
    const auto decline = [experiment] { trackCustomGoal(3, experiment); };
    const TranslationTag shareTitle = offersWechat ? "ios_china_cp_share_wechat"_tag : "ios_china_cp_share_generic"_tag;
    screenshotSharer_ = std::make_shared<RZScreenshotSharingHelper>();
    screenshotSharer_->titleString = translatedStringForTag("ios_china_cp_share_title");
    screenshotSharer_->experimentTagname = experiment;
    screenshotSharer_->presentingViewController = this;
    screenshotSharer_->options = {
        RZShareScreenshotViewOption::defaultOption(translatedStringForTag(shareTitle), share),
        RZShareScreenshotViewOption::dismissOption(translatedStringForTag("ios_china_hp_no_thanks"), decline),
    };
}

void ResvanaConfirmationViewController::shareScreenshot(bool byWechat)
{
    // With the number, the PIN would let the recipient change or cancel the reservation.
    const auto setHidesPin = [this](bool hides) {
        detailsView_->setHidesPin(hides);
        customerService_->setHidesPin(hides);
        // Applies the layout at once; otherwise the picture could be drawn before the views had
        // adjusted to the change.
        view()->layoutIfNeeded();
    };
    setHidesPin(true);
    // WeChat gets a picture of content_, the general share one of the screen's whole view.
    const QImage picture = (byWechat ? content_ : view())->picture(UIScreen::main().scale());
    setHidesPin(false);

    if (!byWechat)
        return RZShareMessagePresenter({.text = {}, .shareImage = picture}, *this).showShareMessage();
    // The thumbnail is 0.54 of the view's height: 667 points give 360.18, rounded to 360 pixels.
    // The width follows in proportion.
    const int thumbnailHeight = qRound(2 * 0.27 * view()->bounds().height());
    const QImage thumbnail = picture.scaledToHeight(thumbnailHeight, Qt::SmoothTransformation);
    WechatShareActivity{.shareImage = picture, .shareImageThumbnail = thumbnail}.performActivity();
}
