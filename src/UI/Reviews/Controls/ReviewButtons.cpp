/*
 * Creates the buttons of the photo screens with their looks and texts but without actions. The
 * caller owns the returned button, places it and attaches the tap handler.
 */
#include "UI/Reviews/Controls/ReviewButtons.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"
#include "UI/Reviews/Controls/ReviewImages.h"
#include "UI/ViewUtilities/ImageDrawing.h"

std::shared_ptr<UIButton> cameraButton()
{
    constexpr int side = 72;
    auto button = std::make_shared<UIButton>();
    button->titleLabel()->setFont(resvanaFontWithSize(25));
    // The camera is a glyph of the icon font, so it is styled as a title and fades to half opacity
    // while pressed.
    button->setTitle(IconGlyph::camera);
    button->setTitleColor(Qt::white);
    button->setTitleColor(colorWithHexColor(0xffffff, 0.5f), StateHighlighted);
    // Set as the background so that the glyph is drawn on top of the circle.
    button->setBackgroundImage(filledCircle(side, resvanaBrightBlueColor02(), 1, Qt::white));
    // A glyph has no meaning when read aloud, so the button needs a spoken text.
    setAccessibilityText(*button, "ios_take_photo");
    return button;
}

std::shared_ptr<UIButton> photoLibraryButton()
{
    constexpr double margin = 10;
    auto button = std::make_shared<UIButton>();
    button->setImage(photoLibraryImage());
    // Makes the touch area 10 points larger than the icon on each side.
    button->setContentEdgeInsets({margin, margin, margin, margin});
    setAccessibilityText(*button, "ios_choose_photo");
    return button;
}

std::shared_ptr<UIButton> addPhotosButton()
{
    auto button = std::make_shared<UIButton>();
    button->titleLabel()->setFont(resvanaSubtitle());
    showTranslation(*button, "in_stay_ratings_add_photos");
    button->setTitleColor(Qt::white);
    button->setBackgroundColor(resvanaBrightBlueColor());
    button->layer()->setCornerRadius(4);
    // Only the height gets padding; the width is left to the layout around the button.
    button->setContentEdgeInsets({.top = ReviewSpacing::medium, .bottom = ReviewSpacing::medium});
    return button;
}
