/*
 * Puts a title with an info glyph above the property's text, inside a rounded box with a thin
 * border and an inner margin of 12 on each side.
 */
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/RZResvanaConfirmationImportantInformationView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Text/TagStyles.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsLabels.h"

RZResvanaConfirmationImportantInformationView::RZResvanaConfirmationImportantInformationView(const QString &information)
{
    const auto title = withLeadingGlyph("ricon-info", 16, resvanaYellowColor01(),
                                        detailsLabel(translatedStringForTag("important_info"), captionStyle()));
    // Bold text is marked with strong here, whereas the arrival and contact texts use b, so the
    // tag has to match the source of the text.
    const auto text =
        detailsLabel(attributedStringWithString(information, {{"", plainStyle()}, {"strong", captionStyle()}}));
    addFillingSubview(*this, columnOf({title, text}, 8), {12, 12, 12, 12});
    setBackgroundColor(resvanaYellowColor05());
    layer()->setCornerRadius(4);
    layer()->setBorderWidth(1);
    layer()->setBorderColor(resvanaYellowColor02());
}
