/*
 * Builds a tappable block of two labels, a text with a link line under it. The tap recognizer sits
 * on the whole view, so the text responds just as the link does. The accessibility label is put
 * together from the labels themselves, so it follows whatever they show.
 */
#include "iPadUI/Profile/RZLumaroProfileDescriptionView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZLumaroProfileDescriptionView::RZLumaroProfileDescriptionView(std::function<void()> tapped)
    : text_(styledLabel(resvanaBody(), resvanaGrayColor01(), 0)),
      link_(styledLabel(resvanaBodyMedium(), resvanaBrightBlueColor(), 0))
{
    addFillingSubview(*this, columnOf({text_, link_}, 2), {12, 16, 12, 16});
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(std::move(tapped)));
    refreshLabels();
}

// Looks both texts up anew, so a call after a change of language brings the labels up to date.
void RZLumaroProfileDescriptionView::refreshLabels()
{
    text_->setText(translatedStringForTag("ios_lumaro_profile_description"));
    link_->setText(translatedStringForTag("learn_more"));
}

QString RZLumaroProfileDescriptionView::defaultAccessibilityLabel() const
{
    return text_->text() + u' ' + link_->text();
}
