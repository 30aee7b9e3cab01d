#include "UI/Payment/Controls/CompanyCardNote.h"

#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

AttributedString companyCardNote(const CreditCard &card)
{
    if (!card.businessCreditCard)
        return {};
    // The leading line break starts a new line, so callers can append the note directly to the
    // card text.
    return {u'\n' + translatedStringForTag("stored_card_company"),
            {.font = resvanaBodySmall(), .color = resvanaGrayColor01()}};
}
