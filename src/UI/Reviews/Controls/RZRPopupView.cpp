/*
 * Builds the whole card once, in its constructor, from the given content. Title, text and buttons
 * form a column, which is wrapped in a second one when there is an accessory view. Taps are
 * forwarded to the two public callbacks, and the card doesn't close itself.
 */
#include "UI/Reviews/Controls/RZRPopupView.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static std::shared_ptr<UIButton> popupButton(const QString &title, const UIFont &font, const QColor &color,
                                             const QColor &highlightedColor)
{
    constexpr double margin = 15;
    auto button = std::make_shared<UIButton>();
    button->titleLabel()->setFont(font);
    button->setTitle(title);
    button->setTitleColor(color);
    button->setTitleColor(highlightedColor, StateHighlighted);
    // The insets enlarge the area to tap around the title.
    button->setContentEdgeInsets({margin, margin, margin, margin});
    return button;
}

RZRPopupView::RZRPopupView(const Content &content)
{
    const auto title = centeredLabel(content.title, resvanaHeading2(), resvanaNavyBlueColor());
    title->setAccessibilityTraits(TraitHeader);
    const auto buttons = columnOf(
        {popupButton(content.primaryButtonTitle, resvanaTitle(), resvanaBrightBlueColor(), resvanaBrightBlueColor04())},
        0, UIStackViewAlignment::Center);
    // The column holds just the primary button here, so the cast is valid. The callback is looked
    // up at the tap, which lets the owner assign it after construction, but it must be set by
    // then: calling an empty std::function throws.
    static_cast<UIButton &>(*buttons->arrangedSubviews().front()).onTap([this] { primaryButtonTapped(); });
    // Without a title there is no second button, and secondaryButtonTapped can stay unset.
    if (!content.secondaryButtonTitle.isEmpty()) {
        const auto secondary = popupButton(content.secondaryButtonTitle, resvanaBody(), colorWithHexColor(0x0795ff),
                                           colorWithHexColor(0x0795ff, 0.3f));
        secondary->onTap([this] { secondaryButtonTapped(); });
        buttons->addArrangedSubview(secondary);
    }

    constexpr double margin = 30, spacing = 20;
    std::shared_ptr<UIView> column =
        columnOf({title, centeredLabel(content.text, resvanaSubtitle(), resvanaGrayColor01()), buttons}, spacing);
    // The inner column centres the accessory view instead of stretching it. The outer one sets it
    // 30 points above the title, while the other parts stay 20 apart.
    if (content.accessoryView)
        column = columnOf({columnOf({content.accessoryView}, 0, UIStackViewAlignment::Center), column}, margin);
    setBackgroundColor(Qt::white);
    layer()->setCornerRadius(4);
    addFillingSubview(*this, column, {margin, margin, spacing, margin});
}
