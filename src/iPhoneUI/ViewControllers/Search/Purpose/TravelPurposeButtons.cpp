/*
 * Lets the user pick a travel purpose from two radio-style buttons placed side by side under the
 * title. A tap goes through buttonTapped(), which stores the purpose and then calls
 * travelPurposeSelectionChanged(), while update() copies the stored purpose to the selected state
 * of both buttons. Icons and titles are set once per button state, so a change of selection needs
 * no new images or texts. reloadLabels() can run again whenever the language changes.
 */
#include "iPhoneUI/ViewControllers/Search/Purpose/TravelPurposeButtons.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/CustomButton.h"
#include "UI/DesignSystem/Icons/FontIcon.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ButtonAdditions.h"

TravelPurposeButtons::TravelPurposeButtons(Weak<RZTravelPurposeViewDelegate> delegate)
    : RZTravelPurposeView(std::move(delegate)), businessResvanaButton_(addButton(TravelPurpose::Business)),
      leisureResvanaButton_(addButton(TravelPurpose::Leisure))
{
    // addButton() has already fixed the width, top and bottom of both buttons, so only their
    // horizontal places are missing here.
    activate({
        businessResvanaButton_->leading() == leading(),
        leisureResvanaButton_->leading() == businessResvanaButton_->trailing(),
    });
    titleLabel_->setFont(Device::isTablet() ? resvanaBodyMedium() : resvanaBodyLight());
    titleLabel_->setTextColor(Device::isTablet() ? resvanaNavyBlueColor() : resvanaGrayColor01());
    reloadLabels();
    update();
}

static UIImage icon(bool isActive)
{
    // On tablets both icons are navy blue, so only the glyph tells an active button from an
    // inactive one.
    const QColor color = isActive || Device::isTablet() ? resvanaNavyBlueColor() : resvanaGrayColor01();
    return imageFromAttributedText(
        AttributedString(QChar(isActive ? IconGlyph::selectedRadioButton : IconGlyph::radioButton),
                         {.font = resvanaFontWithSize(13), .color = color, .baselineOffset = 1}));
}

// Runs in the initializer list, before the constructor body, and may therefore rely only on what
// the base class has set up, such as titleLabel_.
std::shared_ptr<UIButton> TravelPurposeButtons::addButton(TravelPurpose purpose)
{
    // Two buttons of 2/5 leave a fifth of the width free: in a view 320 wide, each gets 128 and 64
    // remain.
    constexpr double shareOfWidth = 2. / 5, smallestTouchArea = 34;
    auto button = std::make_shared<CustomButton>();
    button->setImage(icon(false));
    for (const unsigned state : {StateHighlighted, StateSelected})
        button->setImage(icon(true), state);
    button->onTap([this, purpose] { buttonTapped(purpose); });
    addConstrainedSubviews(*this, {button});
    activate({
        button->width() == width() * shareOfWidth,
        button->height() >= smallestTouchArea,
        button->top() == titleLabel_->bottom(),
        button->bottom() == bottom(),
    });
    return button;
}

void TravelPurposeButtons::buttonTapped(TravelPurpose chosen)
{
    // With Business selected, another tap on Business gives NotGiven on a phone but keeps Business
    // on a tablet.
    setPurpose(chosen == purpose() && !Device::isTablet() ? TravelPurpose::NotGiven : chosen);
    travelPurposeSelectionChanged();
}

void TravelPurposeButtons::update()
{
    businessResvanaButton_->setSelected(purpose() == TravelPurpose::Business);
    leisureResvanaButton_->setSelected(purpose() == TravelPurpose::Leisure);
}

static void showTitle(UIButton &button, const QString &title)
{
    // The colour is part of the attributed title, so each state needs a title of its own.
    const TextAttributes inactive{.font = resvanaBodyMedium(), .color = resvanaGrayColor01()};
    const TextAttributes active{.font = resvanaBodyMedium(), .color = resvanaNavyBlueColor()};
    button.setAttributedTitle({title, inactive});
    button.setAttributedTitle({title, active}, StateHighlighted);
    button.setAttributedTitle({title, active}, StateSelected);

    constexpr double margin = 10, gap = 5;
    // The insets have fixed left and right sides, so they are swapped by hand for right-to-left
    // layouts.
    const bool isMirrored = button.isRightToLeft();
    alignContentToLeadingEdge(button);
    button.setContentEdgeInsets(isMirrored ? UIEdgeInsets{.right = margin} : UIEdgeInsets{.left = margin});
    button.setTitleEdgeInsets(isMirrored ? UIEdgeInsets{.right = gap} : UIEdgeInsets{.left = gap});
}

void TravelPurposeButtons::reloadLabels()
{
    showTranslation(*titleLabel_, "ios_bb_travel_purpose");
    showTitle(*businessResvanaButton_, translatedStringForTag("ios_business_booker"));
    showTitle(*leisureResvanaButton_, translatedStringForTag("ios_leisure_booker"));
}
