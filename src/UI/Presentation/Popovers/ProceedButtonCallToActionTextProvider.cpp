/*
 * Looks up each text by its fixed translation tag on every call and keeps no copy of the result
 * here.
 */
#include "UI/Presentation/Popovers/ProceedButtonCallToActionTextProvider.h"

#include "Core/Localization/TranslatedStrings.h"

QString ProceedButtonCallToActionTextProvider::callToActionString2Minutes()
{
    return translatedStringForTag("it_only_takes_2_minutes");
}

QString ProceedButtonCallToActionTextProvider::callToActionStringBestPrice()
{
    return translatedStringForTag("you_got_the_best_price_ios");
}
