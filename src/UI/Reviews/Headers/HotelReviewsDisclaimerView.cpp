/*
 * Builds a scrolling page with a cross, the text and an OK button, and fades it in over a window.
 * Both buttons take the overlay out of the window again. Entering and leaving a window are both
 * reported to the shared tap filter.
 */
#include "UI/Reviews/Headers/HotelReviewsDisclaimerView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/UIWindow.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

void HotelReviewsDisclaimerView::showInWindow(UIWindow &window, const AttributedString &content)
{
    const auto overlay = std::make_shared<HotelReviewsDisclaimerView>(content);
    overlay->setFrame(window.bounds());
    // Follows the window when its size changes.
    overlay->setAutoresizingMask(FlexibleSize);
    // Gives the fade its starting point, so it must be set before the animation.
    overlay->setAlpha(0);
    window.addSubview(overlay);
    UIView::animate(0.35, [&] { overlay->setAlpha(1); });
}

HotelReviewsDisclaimerView::HotelReviewsDisclaimerView(const AttributedString &content)
{
    constexpr double margin = 10, top = 30, widestText = 620;
    setBackgroundColor(Qt::white);
    // Keeps VoiceOver from reaching the views underneath.
    setAccessibilityViewIsModal(true);

    const auto closingButton = [this](const QString &title, const UIFont &font) {
        auto button = std::make_shared<UIButton>();
        button->titleLabel()->setFont(font);
        button->setTitle(title);
        button->setTitleColor(resvanaBrightBlueColor());
        button->onTap([this] { removeFromSuperview(); });
        return button;
    };
    const auto cross = closingButton("close", resvanaFontWithSize(20));
    setAccessibilityText(*cross, "close");
    const auto text = std::make_shared<UILabel>();
    // Zero removes the line limit, so long text makes the page taller and it scrolls.
    text->setNumberOfLines(0);
    text->setAttributedText(content);
    const auto column =
        columnOf({cross, text, closingButton(translatedStringForTag("OK"), resvanaTitleMedium())}, margin);

    const auto page = std::make_shared<UIView>();
    addFillingSubview(*this, page);
    addConstrainedSubviews(*page, {column});
    // Fixing the page to the view's own width leaves just vertical scrolling. The column's
    // preferred width ranks just below required, so the limit wins: a width of 320 gives a column
    // of 300, while 1024 would give 1004 and is held to 620, centred.
    activate({
        page->width() == width(),
        column->top() == page->top() + top,
        column->bottom() == page->bottom() - margin,
        column->centerX() == page->centerX(),
        column->width() <= widestText,
        (column->width() == page->width() - 2 * margin).withPriority(UILayoutPriorityRequired - 1),
    });
}

void HotelReviewsDisclaimerView::didMoveToWindow()
{
    // Passes true on entering a window and false on removal, when window() is null.
    HastyTaps::shared().screenChanged(window() != nullptr);
}
