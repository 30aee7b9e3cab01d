/*
 * Stacks a large suitcase icon above a text that depends on whether the user is signed in. The
 * label starts empty, so update must run before the view is shown.
 */
#include "iPhoneUI/ViewControllers/Trips/Base/ResvanasListNoDataTextView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

ResvanasListNoDataTextView::ResvanasListNoDataTextView()
    : textLabel_(centeredLabel({}, resvanaTitle(), resvanaGrayColor()))
{
    const auto icon = labelWithCustomFont(resvanaFontWithSize(90), "ricon-suitcase", resvanaGrayColor03());
    icon->setTextAlignment(TextAlignment::Center);
    addFillingSubview(*this, columnOf({icon, textLabel_}, 40));
    // The view lies over the table, so touches have to pass through it for pull to refresh to work
    // there.
    setUserInteractionEnabled(false);
}

void ResvanasListNoDataTextView::update(bool isSignedIn)
{
    textLabel_->setText(
        translatedStringForTag(isSignedIn ? "ios_see_resvanas_pin"_tag : "ios_see_resvanas_pin_or_account"_tag));
}
