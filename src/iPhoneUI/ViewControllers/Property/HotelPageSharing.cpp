/*
 * Offers a property to other people in three ways: the general share sheet, a direct WeChat share,
 * and a prompt after a screenshot. The screenshot prompt reuses the other two paths, choosing
 * between them by whether WeChat is on offer when the helper is made. Its callbacks keep
 * references to the page and its data, so both must outlive the helper.
 */
#include "iPhoneUI/ViewControllers/Property/HotelPageSharing.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/PropertyPage/HotelPageData.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/WishlistRoutes.h"
#include "UI/PropertyPage/CallToActionBar.h"
#include "UI/Sharing/RZShareMessagePresenter.h"
#include "UI/Sharing/RZWechatShare.h"
#include "UI/ViewUtilities/ViewTree.h"

static WechatShareActivity buildWechatShareActivity(const Hotel &hotel)
{
    return {.shareTitle = RZWechatShare::shareTitleFromHotel(hotel),
            .shareDescription = RZWechatShare::shareMessageFromHotel(hotel),
            .shareLink = hotelShareUrlWithHotel(hotel, ShareSourcePage::HotelPage, "wechat"),
            .shareImage = RZWechatShare::shareImageFromHotel(hotel)};
}

void showShareSheet(UIViewController &page, const Hotel &hotel)
{
    GoogleAnalyticsHelper::trackEvent("share_sheet_opened", "hotel_share_button_iphone", "variant-0");
    RZShareMessage message = shareMessageForHotel(hotel, ShareSourcePage::HotelPage);
    // The subject is replaced just when WeChat is on offer; otherwise the one from
    // shareMessageForHotel() stays.
    if (RZWechatShare::shouldShowWechatShareOption())
        message.shareSubject = RZWechatShare::shareTitleFromHotel(hotel);
    RZShareMessagePresenter(message, page, subviewOfClass<CallToActionBar>(*page.view())).showShareMessage();
}

void shareByWechat(const Hotel &hotel)
{
    GoogleAnalyticsHelper::trackEvent("click_wechat_share_button", "hotel_page_share", "variant-0");
    buildWechatShareActivity(hotel).performActivity();
}

std::shared_ptr<RZScreenshotSharingHelper> makeScreenshotSharer(UIViewController &page, const HotelPageData &data)
{
    const bool offersWechat = RZWechatShare::shouldShowWechatShareOption();
    // Both names are string literals, so the callbacks below can keep the bare pointer after this
    // function returns.
    const char *experiment =
        offersWechat ? "hp_share_hotel_on_screenshot_cn_wechat_iphone" : "hp_share_hotel_on_screenshot_iphone";
    if (trackVariant(experiment) == 0)
        return nullptr;

    // The property is read from the data at the tap, not now, so a property that was replaced in
    // the meantime is shared in its newest form.
    const auto share = guarded(&page, [&page, &data, offersWechat, experiment] {
        if (offersWechat)
            buildWechatShareActivity(*data.hotel()).performActivity();
        else
            showShareSheet(page, *data.hotel());
        trackCustomGoal(1, experiment);
    });
    const auto save = guarded(&page, [&page, &data, experiment] {
        open(page, SaveHotelRoute{data.hotel()});
        trackCustomGoal(2, experiment);
    });
    // Needs no guard, because it captures the experiment name and nothing of the page.
    const auto decline = [experiment] { trackCustomGoal(3, experiment); };

    using Option = RZShareScreenshotViewOption;
    // The label follows the same flag as the share callback, so the button names what its tap
    // does.
    const TranslationTag shareTitle = offersWechat ? "ios_china_hp_share_wechat"_tag : "ios_china_hp_share_link"_tag;
    auto sharer = std::make_shared<RZScreenshotSharingHelper>();
    sharer->titleString = translatedStringForTag("ios_china_hp_share_title");
    sharer->experimentTagname = experiment;
    sharer->presentingViewController = &page;
    sharer->options = {
        Option::defaultOption(translatedStringForTag(shareTitle), share),
        Option::defaultOption(translatedStringForTag("ios_china_hp_save_in_wishlist"), save),
        Option::dismissOption(translatedStringForTag("ios_china_hp_no_thanks"), decline),
    };
    return sharer;
}
