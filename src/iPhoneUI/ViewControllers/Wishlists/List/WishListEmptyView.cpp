/*
 * Builds the page for a wishlist without properties: a heart, a heading, three steps and a button,
 * stacked in a scroll view. All of it is set up in the constructor and doesn't change afterwards.
 * A tap on the button is tracked and then passed to the callback, so the owner decides where the
 * search starts.
 */
#include "iPhoneUI/ViewControllers/Wishlists/List/WishListEmptyView.h"

#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// The fixed icon width makes the texts of all steps start at the same place, 32 + 12 = 44 points
// in, however wide the glyphs are. The text has no line limit, so long translations wrap.
static std::shared_ptr<UIView> step(const QString &glyph, TranslationTag text)
{
    const auto icon = labelWithCustomFont(resvanaFontWithSize(22), glyph, resvanaBrightBlueColor());
    icon->setTextAlignment(TextAlignment::Center);
    activate({icon->width() == 32});
    const auto label = styledLabel(text, resvanaSubtitle(), resvanaGrayColor(), 0);
    return rowOf({icon, label}, 12, UIStackViewAlignment::Center);
}

WishListEmptyView::WishListEmptyView(std::function<void()> startSearching)
{
    const auto picture = labelWithCustomFont(resvanaFontWithSize(72), "ricon-heart", resvanaGrayColor03());
    picture->setTextAlignment(TextAlignment::Center);
    const auto header = centeredLabel("wishlist_empty_title"_tag, resvanaHeading1Medium(), resvanaNavyBlueColor());
    // Lets VoiceOver users jump to it as a heading.
    header->setAccessibilityTraits(TraitHeader);

    const auto startButton = std::make_shared<RZCallToActionButton>();
    showTranslation(*startButton, "wishlist_empty_add_hotels_now");
    startButton->titleLabel()->setMinimumScaleFactor(0.5);
    startButton->onTap([startSearching = std::move(startSearching)] {
        GoogleAnalyticsHelper::trackEvent("Wish List UI Event", "Wish Lists", "Onboarding CTA Tapped");
        startSearching();
    });

    const auto steps =
        columnOf({step("ricon-search", "wishlist_empty_step1"_tag), step("ricon-heart", "wishlist_empty_step2"_tag),
                  step("ricon-pencil", "wishlist_empty_step3"_tag)},
                 16);
    const auto page = columnOf({picture, header, steps, startButton}, 24);
    const auto scroll = std::make_shared<UIScrollView>();
    addFillingSubview(*this, scroll);
    addFillingSubview(*scroll, page, {32, 24, 24, 24});
    // The 48 are the two side insets of 24. On a scroll view 375 points wide the page gets 327, so
    // it fills the width exactly and scrolls only vertically when the texts are long.
    activate({page->width() == scroll->width() - 48, startButton->height() == 48});
}
