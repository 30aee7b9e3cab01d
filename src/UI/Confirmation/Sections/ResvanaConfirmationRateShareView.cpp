/*
 * Stacks the buttons for rating, sharing and feedback, and passes their taps to a weakly held
 * delegate. Whether rating is available is asked once, in the constructor.
 */
#include "UI/Confirmation/Sections/ResvanaConfirmationRateShareView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/Sections/SectionParts.h"
#include "UI/DesignSystem/Buttons/RZRoundedRectButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/AppRating.h"

static std::shared_ptr<UIButton> rateShareButton(TranslationTag title)
{
    auto button = std::make_shared<RZRoundedRectButton>(resvanaNavyBlueColor(), Qt::white, sectionBorderColor, 6);
    showTranslation(*button, title);
    button->titleLabel()->setFont(resvanaOnlineButton());
    // Zero means no limit on lines, so a long translation wraps, and the minimum height below lets
    // the button grow with it.
    button->titleLabel()->setNumberOfLines(0);
    activate({button->height() >= 52});
    return button;
}

ResvanaConfirmationRateShareView::ResvanaConfirmationRateShareView(
    const Weak<ResvanaConfirmationActionDelegate> &delegate)
{
    const auto rate = rateShareButton("rate_us_ios_header"_tag);
    rate->onTap(sectionAction(delegate, &ResvanaConfirmationActionDelegate::didTapOnRateApp));
    const auto share = rateShareButton("share_app"_tag);
    // Sharing needs the button as its sender, unlike the other two actions, so it has its own
    // handler.
    share->onTap([delegate, &sender = *share] {
        if (delegate)
            delegate->didTapOnShareApp(sender);
    });
    const auto feedback = rateShareButton("email_feedback"_tag);
    feedback->onTap(sectionAction(delegate, &ResvanaConfirmationActionDelegate::didTapOnEmailFeedback));
    std::vector<std::shared_ptr<UIView>> buttons{share, feedback};
    // Rating goes first when available; otherwise its button is never added and is released with
    // the constructor.
    if (AppRating::shared().isAvailable())
        buttons.insert(buttons.begin(), rate);
    addFillingSubview(*this, columnOf(buttons, 10));
}
