/*
 * Builds the notice for a filtered room list: a centred message with the room counts above a
 * bordered button that removes the filter. All the work happens in the constructor, which needs
 * the width up front to find its own height. The counts aren't kept, so new counts or a new width
 * call for a new view.
 */
#include "iPhoneUI/ViewControllers/Rooms/RZHotelAvailabilityFooterView.h"

#include "Core/Localization/NumberText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// The action moves into the button's tap handler, so whatever it captures must stay valid as long
// as the button can be tapped.
static std::shared_ptr<UIButton> makeRemoveFilterButton(std::function<void()> action)
{
    auto button = std::make_shared<UIButton>();
    showTranslation(*button, "ios_rt_gallery_options_cta");
    button->setTitleColor(resvanaBrightBlueColor());
    button->setTitleColor(resvanaBrightBlueColor03(), StateHighlighted);
    button->titleLabel()->setFont(resvanaSubtitle());
    button->setContentEdgeInsets({8, 20, 8, 20});
    button->layer()->setCornerRadius(4);
    button->layer()->setBorderWidth(1);
    button->layer()->setBorderColor(resvanaBrightBlueColor());
    button->onTap(std::move(action));
    return button;
}

RZHotelAvailabilityFooterView::RZHotelAvailabilityFooterView(int filterCount, int totalCount, double width,
                                                             std::function<void()> removeFilter)
{
    constexpr UIEdgeInsets margins{40, 20, 40, 20};
    const auto label = styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0);
    label->setTextAlignment(TextAlignment::Center);
    // A label of several lines needs to know where to wrap before it can report a height. With a
    // width of 320, the text wraps at 320 - 20 - 20 = 280.
    label->setPreferredMaxLayoutWidth(width - margins.left - margins.right);
    // filterCount chooses the plural form, while the total goes in as formatted text.
    label->setText(pluralizedStringForTag("ios_rt_gallery_options_message", filterCount, numberText(totalCount)));
    addFillingSubview(
        *this, columnOf({label, makeRemoveFilterButton(std::move(removeFilter))}, 10, UIStackViewAlignment::Center),
        margins);
    // This comes last, since the height depends on the text and button already being in place. The
    // width is required and the height of 0 is only a starting point, so the content decides how
    // tall the view gets.
    setFrame({0, 0, width, systemLayoutSizeFitting({width, 0}, UILayoutPriorityRequired).height()});
}
