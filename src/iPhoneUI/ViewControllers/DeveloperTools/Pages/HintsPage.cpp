/*
 * Shows hints that point at something: two speech bubbles on an empty stage, and tooltips above
 * the two thumbs of a mock slider. The bubbles appear at once without animation, and a button
 * shows the same pair again with it. The tooltips are placed once and stay as they are.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Controls/UIButton.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/Bubbles/RZTooltipView.h"
#include "UI/DesignSystem/Bubbles/SpeechBubble.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static void addBubbles(CatalogueSheet &sheet)
{
    const auto bubble = [](double pointLocation, const QString &text) {
        const SpeechBubbleStyle look{
            .cornerRadius = 5, .verticalPadding = 8, .pointLocation = pointLocation, .delay = 10};
        return std::make_shared<SpeechBubble>(250, text, true, look);
    };
    // The stage grows with the font size, since the bubbles' text does too. The lower bubble's
    // point is reckoned from this height.
    const double height = scaledFontSizeForSize(190);
    const auto stage = std::make_shared<UIView>(QRectF(0, 0, 311, height));
    sheet.card("Speech bubbles");
    sheet.add(stage, height);
    // The closure owns both bubbles, so the button can show them again after this function
    // returns. The stage is a bare pointer because it was added to the sheet.
    const auto show = [height, stage = stage.get(),
                       above = bubble(90, "Filters are on. Tap the button to change them."),
                       below = bubble(270, "Tap here to see places that you have hidden.")](bool animated) {
        above->showInView(*stage, nullptr, {155, 4}, animated);
        below->showInView(*stage, nullptr, {155, height - 4}, animated);
    };
    show(false);
    sheet.addButton("Show them", [show] { show(true); });
}

static void addTooltips(CatalogueSheet &sheet)
{
    const auto slider = std::make_shared<UIView>();
    // std::pair turns both literals into const char pointers, so the two entries have one type
    // although their texts differ in length.
    for (const auto &[x, text] : {std::pair(20, "From\n€40"), std::pair(220, "Up to\n€1,250")}) {
        const auto thumb = std::make_shared<UIView>(QRectF(x, 75, 28, 28));
        thumb->setBackgroundColor(Qt::white);
        thumb->layer()->setCornerRadius(14);
        thumb->layer()->setShadowOpacity(0.3);
        thumb->layer()->setShadowOffset({0, 1});
        slider->addSubview(thumb);
        const auto tooltip = std::make_shared<RZTooltipView>(QRectF(0, 0, 45, RZTooltipView::preferredHeight()));
        // The tooltip gets its thumb and text before it is shown in the slider, which already
        // contains that thumb.
        tooltip->setCenterView(thumb);
        tooltip->setTextValue(text);
        tooltip->showTooltipInView(*slider);
    }
    sheet.card("Values of a slider");
    sheet.add(slider, 110);
}

void showHints(CatalogueSheet &sheet)
{
    addBubbles(sheet);
    addTooltips(sheet);
}
