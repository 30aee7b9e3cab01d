/*
 * Shows the user's avatar above a title and an explanation, and rewords both texts in two variants
 * of an experiment. The constructor loads the layout first, which fills the label pointers, and
 * then runs userChanged(). That method passes the edited user to the avatar and the bindings
 * before it applies the experiment, so the wording is set again on each change of user.
 */
#include "iPhoneUI/ViewControllers/Profile/Headers/RZEnhancedAvatarView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZOndrevoTracking.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Fields.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/RZDotLumaroIcon.h"
#include "iPhoneUI/ViewControllers/Profile/Headers/HeaderLayout.h"

const SSVShippedLayout RZEnhancedAvatarView::shippedLayout("RZEnhancedAvatarView", &RZEnhancedAvatarView::makeLayout);

RZEnhancedAvatarView::RZEnhancedAvatarView() : SSVContainerView("RZEnhancedAvatarView")
{
    // Has to come before userChanged(), which may write to the labels that the layout provides.
    loadServerSideView();
    boundObjects()->set("lumaroIcon", RZDotLumaroIcon(20).image());
    userChanged();
}

const Fields &RZEnhancedAvatarView::fields() const
{
    using Self = RZEnhancedAvatarView;
    // Both labels are required because the experiment writes to them without a null check.
    static const Fields table = SSVContainerView::fields().with({
        field("profileHeaderTitle", &Self::profileHeaderTitle_).required(),
        field("profileHeaderSubtitle", &Self::profileHeaderSubtitle_).required(),
    });
    return table;
}

std::shared_ptr<UIView> RZEnhancedAvatarView::makeLayout()
{
    const HeaderLayout header = makeHeaderLayout();
    // These tags are the wording that remains when the experiment doesn't apply.
    header.title->setText("ios_profile_preferences_header_title");
    header.subtitle->setText("ios_profile_preferences_header_subtitle");
    // Set nowhere else, so it stays null with a layout from another source.
    avatarView_ = header.avatar;
    profileHeaderTitle_ = header.title;
    profileHeaderSubtitle_ = header.subtitle;
    return header.root;
}

void RZEnhancedAvatarView::userChanged()
{
    const auto shown = user() ? user()->edited() : nullptr;
    // Without the shipped layout there is no avatar view to update here; the user then reaches the
    // layout through the binding below.
    if (avatarView_)
        avatarView_->setUser(shown);
    boundObjects()->set("user", shown);
    rebindProperties();
    applyProfileMatchForYouProminenceExperimentIfNeeded();
}

// The base variant keeps the layout's texts.
void RZEnhancedAvatarView::applyProfileMatchForYouProminenceExperimentIfNeeded()
{
    // Variants 1 and 2 replace the texts; any other value leaves both labels untouched.
    const int variant = RZOndrevoTracking::profileMatchForYouProminenceExperimentVariant();
    if (variant != 1 && variant != 2)
        return;
    const TextAttributes titleStyle{.font = resvanaHeading3Thin(), .color = resvanaGrayColor01()};
    AttributedString title;
    QString subtitle;
    if (variant == 1) {
        // The icon is a run of its own because it needs another font and sits 1.5 lower than the
        // words. The space at its end separates it from the title.
        title = {"ricon-p2gtick ",
                 {.font = resvanaFontWithSize(22), .color = resvanaGrayColor01(), .baselineOffset = -1.5}};
        title.append({translatedStringForTag("ios_match_for_you"), titleStyle});
        subtitle = translatedStringForTag("ios_match_for_you_preferences_explanation_long");
        // The visible title starts with the name of an icon, which would make no sense when read
        // aloud, so accessibility gets the bare phrase. The other variant has no icon and needs no
        // replacement.
        setAccessibilityText(*profileHeaderTitle_, "ios_match_for_you");
    } else {
        title = {translatedStringForTag("ios_match_for_you_preferences_explanation_title"), titleStyle};
        subtitle = translatedStringForTag("ios_match_for_you_preferences_explanation_short");
    }
    // Replaces the whole text together with its styles, so applying it again on the next change of
    // user adds nothing twice.
    profileHeaderTitle_->setAttributedText(title);
    profileHeaderSubtitle_->setAttributedText(
        {subtitle, {.font = resvanaSubtitleLight(), .color = resvanaGrayColor()}});
}
