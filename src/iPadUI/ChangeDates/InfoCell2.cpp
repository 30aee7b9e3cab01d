/*
 * Lays out two equal halves, each with a caption above a button that shows a day. dateHalf()
 * builds a half around a button and a background that the cell keeps as public members, so that
 * its owner can handle taps and show the mark. showDates() fills in both days.
 */
#include "iPadUI/ChangeDates/InfoCell2.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

namespace {

std::shared_ptr<UIView> dateHalf(const QString &title, const std::shared_ptr<UIButton> &button,
                                 const std::shared_ptr<UIView> &background)
{
    const auto caption = styledLabel(title, resvanaBody(), resvanaGrayColor01(), 0);
    caption->setTextAlignment(TextAlignment::Center);
    // The button carries the caption as its label, so a screen reader would otherwise read it
    // twice.
    caption->setIsAccessibilityElement(false);
    button->setAccessibilityLabel(title);
    button->setTitleColor(resvanaBrightBlueColor01());
    button->titleLabel()->setFont(resvanaHeader2());
    // A long day text may shrink to half its font size before it is cut off.
    button->titleLabel()->setMinimumScaleFactor(0.5);
    background->setBackgroundColor(resvanaBrightBlueColor05());
    background->setHidden(true);
    auto half = std::make_shared<UIView>();
    // Added first so that it lies behind the caption and the button. It stays hidden until the
    // owner marks this half.
    addFillingSubview(*half, background);
    addFillingSubview(*half, columnOf({caption, button}), {10, 4, 4, 4});
    return half;
}

void showDay(UIButton &button, QDate day)
{
    const QString text = inDisplayFormat(day, DisplayFormat::EEEdMMM);
    button.setTitle(text);
    button.setAccessibilityValue(text);
}

} // namespace

InfoCell2::InfoCell2()
    : checkInButton(std::make_shared<UIButton>()), checkOutButton(std::make_shared<UIButton>()),
      checkInOutBackground1(std::make_shared<UIView>()), checkInOutBackground2(std::make_shared<UIView>())
{
    // The cell is no element of its own, so that a screen reader can reach the two buttons inside
    // it.
    setIsAccessibilityElement(false);
    const auto halves =
        rowOf({dateHalf(translatedStringForTag("check_in_date"), checkInButton, checkInOutBackground1),
               dateHalf(translatedStringForTag("check_out_date"), checkOutButton, checkInOutBackground2)});
    halves->setDistribution(UIStackViewDistribution::FillEqually);
    addFillingSubview(*contentView(), halves);
}

void InfoCell2::showDates(QDate checkin, QDate checkout)
{
    showDay(*checkInButton, checkin);
    showDay(*checkOutButton, checkout);
}
