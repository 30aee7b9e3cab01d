/*
 * Formats month titles and stay summaries for display in the user's language.
 */
#include "iPhoneUI/ViewControllers/Calendar/CalendarTexts.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/TranslatedStrings.h"

QString calendarMonthTitle(QDate month)
{
    return startingWithCapital(
        inDisplayFormat(month, DisplayFormat::MMMMy, DateStyle{"LLLLyyyy", DateStyle::Form::Template}));
}

QString calendarStayText(QDate checkin, QDate checkout)
{
    // Nights are the days between the two dates: 30 December to 2 January gives 3.
    const QString nights = pluralizedStringForTag("ios_x_nights_w_plurals", int(checkin.daysTo(checkout)));
    return joinedTexts(datesInDisplayFormat(checkin, checkout), inBrackets(nights));
}
