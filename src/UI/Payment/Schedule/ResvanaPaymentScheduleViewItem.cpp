/*
 * Lays out one instalment as a row of three labels above a thin line. Everything is settled at
 * construction, so a changed instalment needs a new item. isPaymentScheduleClear() switches
 * between two looks, which differ in font, line limit, smallest text scale and column widths.
 */
#include "UI/Payment/Schedule/ResvanaPaymentScheduleViewItem.h"

#include "Core/DataModel/Reservation/RZDirectPaymentDetails.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/PercentText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TrailingAlignment.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <cmath>

// Only a value in percentage units is shown, as a whole number: 33.4 becomes 33 and 33.5 becomes
// 34. For others the text is empty, but the label keeps its place in the row.
static QString instalmentShareText(const ResvanaManagedPaymentSchedule &entry)
{
    const bool isPercentage = entry.value && entry.valueUnits == "percentage";
    return isPercentage ? percentText(std::round(*entry.value)) : QString();
}

static QString instalmentAmountText(const ResvanaManagedPaymentSchedule &entry)
{
    return entry.isPaid ? entry.amountPretty + "  " + translatedStringForTag("ios_rmp_paid").toUpper()
                        : entry.amountPretty;
}

ResvanaPaymentScheduleViewItem::ResvanaPaymentScheduleViewItem(const ResvanaManagedPaymentSchedule &entry)
{
    const bool isClear = isPaymentScheduleClear();
    const UIFont font = entry.isPaid || isClear ? resvanaBody() : resvanaBodyLight();
    const auto makeLabel = [&](const QString &text) {
        auto label = styledLabel(font, entry.isPaid ? resvanaGreenColor() : resvanaNavyBlueColor(), isClear ? 0 : 1);
        // In the clear look text shrinks no further than the line height of resvanaBodySmall():
        // with line heights of 15 and 20 the limit would be 0.75.
        label->setMinimumScaleFactor(isClear ? resvanaBodySmall().lineHeight() / font.lineHeight() : 0.5);
        label->setText(text);
        return label;
    };
    const auto share = makeLabel(instalmentShareText(entry));
    const auto date = makeLabel(dayMonthYearText(entry.dueDate));
    const auto amount = makeLabel(instalmentAmountText(entry));
    amount->setTextAlignment(trailingAlignment(*this));

    const auto border = std::make_shared<UIView>();
    border->setBackgroundColor(resvanaGrayColor05());
    addFillingSubview(*this, columnOf({rowOf({share, date, amount}, 10), border}));
    // In an item 300 wide the clear look gives the share 45 and the date 150, which leaves 85 for
    // the amount after two gaps of 10. The other look gives 30 and 120, which leaves 130.
    activate({height() == preferredHeight, border->height() == 1,
              share->width() == (isClear ? width() * 0.15 : LayoutDimension(30)),
              date->width() == width() * (isClear ? 0.5 : 0.4)});
}
