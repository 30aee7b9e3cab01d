/*
 * Stacks three centred labels: a title, a date and a line with weekday and time. The title is
 * fixed at construction, while show() replaces the other two.
 */
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZCheckInOutDateView.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/LanguageLocale.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <QLocale>

RZCheckInOutDateView::RZCheckInOutDateView(TranslationTag title)
    : dateLabel_(styledLabel(resvanaHeading1(), resvanaNavyBlueColor(), 0)),
      weekdayAndTimeLabel_(styledLabel(resvanaBodySmall(), resvanaNavyBlueColor(), 0))
{
    const auto titleLabel = styledLabel(title, resvanaBody(), resvanaGrayColor(), 0);
    for (const auto &label : {titleLabel, dateLabel_, weekdayAndTimeLabel_})
        label->setTextAlignment(TextAlignment::Center);
    addFillingSubview(*this, columnOf({titleLabel, dateLabel_, weekdayAndTimeLabel_}));
}

void RZCheckInOutDateView::show(QDate day, const QString &time)
{
    const QString date = inDisplayFormat(day, DisplayFormat::dMMM, DateStyle{"ddMMM", DateStyle::Form::Template});
    // Capitals depend on the language, so the app's locale makes them: in Turkish, "i" becomes "İ"
    // and not "I".
    dateLabel_->setText(QLocale(currentLanguageLocale()).toUpper(date));
    // With an empty time, the text would end in a space, which trimmed() removes to keep the line
    // centred.
    weekdayAndTimeLabel_->setText((inDisplayFormat(day, DisplayFormat::cccc) + ' ' + time).trimmed());
}
