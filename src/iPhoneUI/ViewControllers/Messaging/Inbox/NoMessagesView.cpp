/*
 * Builds the placeholder for an inbox without threads: an icon, a greeting and a subtitle in one
 * centered column. The texts and the user's name are read once, while the view is built, so a
 * later change of profile needs a new view.
 */
#include "iPhoneUI/ViewControllers/Messaging/Inbox/NoMessagesView.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Localization/Strings/AccountStrings.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static AttributedString noMessagesTitle()
{
    AttributedString title;
    // Without a profile or a first name the greeting is left out, and the title is just the
    // welcome text in the light font.
    if (const QString name = orEmpty(RZUserProfileService::instance().userProfile()).firstName; !name.isEmpty())
        title = {localizedIosNewMnHelloUn(name) + ' ', {.font = resvanaHeading1()}};
    title.append({translatedStringForTag("ios_p2g_entrypoint_icon_no_msg_welcome2"), {.font = resvanaHeading1Light()}});
    return title;
}

std::shared_ptr<UIView> makeNoMessagesView()
{
    const auto icon = std::make_shared<UIImageView>(UIImage::named("mail"));
    icon->setIsAccessibilityElement(false);
    const auto title = styledLabel(resvanaHeading1Light(), resvanaNavyBlueColor(), 0);
    title->setAttributedText(noMessagesTitle());
    const auto subtitle = styledLabel(resvanaSubtitleLight(), resvanaGrayColor01(), 0);
    subtitle->setText(translatedStringForTag("ios_p2g_entrypoint_icon_no_msg"));
    for (const auto &label : {title, subtitle})
        label->setTextAlignment(TextAlignment::Center);

    const auto view = std::make_shared<UIView>();
    const auto column = columnOf({icon, title, subtitle}, 25, UIStackViewAlignment::Center);
    addConstrainedSubviews(*view, {column});
    // The column is centered but stays at least 30 points from the top. A column 300 points high
    // has 50 above it in a view of 400, and needs a view of at least 360.
    activate({
        column->leading() == view->leading() + 45,
        column->trailing() == view->trailing() - 45,
        column->top() >= view->top() + 30,
        column->centerY() == view->centerY(),
    });
    return view;
}
