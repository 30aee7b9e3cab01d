/*
 * Builds the phone form's views and lays them out, with no behaviour of its own. Strips of colour
 * wrap the labels and buttons, and one column stacks them around the table, which takes part
 * through its container. The validation banner stays outside the column. The controller reaches
 * the parts through the public members, fills them and shows the hidden ones.
 */
#include "iPhoneUI/ViewControllers/Reserving/Base/ResvanaProcessView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Layers/CAGradientLayer.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/PropertyPage/PageLayout.h"

static std::shared_ptr<UIView> formStrip(const std::shared_ptr<UIView> &content, const QColor &color,
                                         const UIEdgeInsets &margins)
{
    auto strip = withMargins(content, margins);
    strip->setBackgroundColor(color);
    return strip;
}

static std::shared_ptr<UIView> gradientStrip(const std::shared_ptr<UIView> &content)
{
    const auto gradient = std::make_shared<CAGradientLayer>();
    gradient->setColors({resvanaBrightBlueColor03(), resvanaBrightBlueColor()});
    auto strip = std::make_shared<UIView>(QRectF(), gradient);
    // No margin above or below, so the strip is as high as its content: 35 for the button that the
    // constructor puts in it.
    addFillingSubview(*strip, content, {0, 15, 0, 15});
    return strip;
}

static std::shared_ptr<UIView> withLockIcon(const std::shared_ptr<UILabel> &label)
{
    // The icon is a glyph of a font, which lets it take the label's text colour.
    const auto lock = labelWithCustomFont(resvanaFontWithSize(14), "ricon-lock", label->textColor());
    activate({lock->width() == 16});
    return rowOf({lock, label}, 6, UIStackViewAlignment::Center);
}

// Members are initialized in the order the header declares them, whatever the order here. Each
// label or button must therefore be declared before the strip that wraps it, or the strip would
// get an empty pointer.
ResvanaProcessView::ResvanaProcessView()
    : securityLabel(styledLabel(resvanaBodyMedium(), resvanaGreenColor01(), 0)),
      securityView(formStrip(withLockIcon(securityLabel), resvanaGreenColor05(), {7, 15, 7, 15})),
      languageLabel(styledLabel(resvanaBodySmallerLight(), resvanaNavyBlueColor(), 0)),
      languageView(formStrip(languageLabel, resvanaYellowColor05(), {7, 15, 7, 15})),
      detailsTable(std::make_shared<UITableView>(QRectF(), UITableViewStyle::Grouped)),
      tableContainer(std::make_shared<KeyboardResizedView>()),
      freeCBookReinforcementButton(std::make_shared<UIButton>()),
      freeCBookReinforcementView(gradientStrip(freeCBookReinforcementButton)),
      nextButton(std::make_shared<RZCallToActionButton>()),
      bottomBar(formStrip(nextButton, resvanaNavyBlueColor(), {8, pageMargin, 8, pageMargin})),
      validationView(std::make_shared<ResvanaProcessValidationView>())
{
    setBackgroundColor(resvanaGrayColor05());
    showTranslation(*securityLabel, "secure_zone_title");
    languageView->setHidden(true);
    detailsTable->setBackgroundColor(Device::isTablet() ? QColor(Qt::transparent) : resvanaGrayColor05());
    detailsTable->setSectionFooterHeight(8);
    tableContainer->setContentView(detailsTable);
    freeCBookReinforcementButton->titleLabel()->setFont(resvanaBodyMedium());
    freeCBookReinforcementButton->setTitleColor(resvanaNavyBlueColor());
    freeCBookReinforcementView->setHidden(true);
    nextButton->setAccessibilityIdentifier("proceed");

    // The order of this list is the order on the screen, from top to bottom.
    addFillingSubview(*this,
                      columnOf({securityView, languageView, tableContainer, freeCBookReinforcementView, bottomBar}));
    // Added after the column so that it lies above it. As it is no part of the column, showing it
    // does not push the fields down.
    addConstrainedSubviews(*this, {validationView});
    // The bottom bar comes to 60: the button's 44 and margins of 8 above and below. The banner has
    // no constraint on its height or bottom edge, so its height follows from the message.
    activate({freeCBookReinforcementButton->height() == 35, nextButton->height() == 44, validationView->top() == top(),
              validationView->leading() == leading(), validationView->trailing() == trailing()});
}
