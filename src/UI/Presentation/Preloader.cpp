/*
 * Runs a fixed list of small jobs once so that their results are ready when a screen needs them.
 * The constructor only queues the jobs, and next_ marks the first that hasn't run. Timed and
 * immediate loading both advance through loadNext(), so they can be mixed without repeating a job.
 * The order of the queue matters at both ends: typefaces come first and the heap last.
 */
#include "UI/Presentation/Preloader.h"

#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/NumberText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/Foundation/Allocator.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Text/SpokenText.h"
#include "Platform/Text/TextLayout.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Icons/RZFavoritesIcon.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/LayerEffects.h"

// Each pair becomes a step of its own, which keeps the steps short. A size or weight that is
// missing here is not prepared by this list.
static constexpr struct
{
    double size;
    UIFontWeight weight;
} textFonts[] = {
    {11, UIFontWeight::Regular},  {11, UIFontWeight::Medium},  {11, UIFontWeight::Semibold},
    {11, UIFontWeight::Bold},     {12, UIFontWeight::Regular}, {12, UIFontWeight::Bold},
    {13, UIFontWeight::Regular},  {13, UIFontWeight::Medium},  {13, UIFontWeight::Bold},
    {14, UIFontWeight::Regular},  {14, UIFontWeight::Bold},    {15, UIFontWeight::Light},
    {15, UIFontWeight::Regular},  {15, UIFontWeight::Medium},  {15, UIFontWeight::Semibold},
    {15, UIFontWeight::Bold},     {16, UIFontWeight::Bold},    {17, UIFontWeight::Regular},
    {17, UIFontWeight::Semibold}, {18, UIFontWeight::Regular}, {18, UIFontWeight::Medium},
    {18, UIFontWeight::Semibold}, {18, UIFontWeight::Bold},    {20, UIFontWeight::Medium},
    {22, UIFontWeight::Bold},     {28, UIFontWeight::Light},
};
static constexpr double iconSizes[] = {8, 11, 13, 16, 18, 20, 24, 26, 48};
static constexpr const char *icons[] = {
    "CallToActionBackground", "UIBarButtonItemAction", "NoInternetLightning", "IconLocation", "salesTag",
};

static void draw(const AttributedString &text, const UIFont &font)
{
    const TextLayout layout(text, font);
    // The image is thrown away. It is drawn so that the work of painting the text happens now.
    UIImage::drawn(layout.size(), [&](QPainter &painter) { layout.paint(painter, {}, Qt::black); });
}

// Qt loads a font again for each script. An icon is written by its name or as a Korean letter, and a space after it
// belongs to the same script.
static void drawIcon(double size)
{
    AttributedString text("ricon-heart" + QString(preferredPartnerGlyph), {.font = resvanaFontWithSize(size)});
    text.append(QString(" "));
    draw(text, UIFont());
}

static void drawCard()
{
    UIView card(QRectF(0, 0, 100, 100));
    showAsCard(card);
    // The card is never part of a window, so its layer has to be painted by hand.
    UIImage::drawn(card.bounds().size(), [&](QPainter &painter) { card.layer()->paint(painter, card.bounds()); });
}

Preloader::Preloader()
{
    // First, because Qt forgets all loaded fonts when a typeface is registered.
    for (const auto typeface : {resvanaFontWithSize, cityGuideFontWithSize, recommendationsGuideFontWithSize,
                                weatherFontWithSize, lumaroFontWithSize})
        steps_.emplace_back([typeface] { isIconFont(typeface(20).familyName()); });
    // Names of properties are in Latin letters in every language.
    const QString characters = translatedStringForTag("search")
        + "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZäöüßàáçèéêíñóú0123456789 .,:()-€";
    // The closures run after the constructor has returned, so they capture the characters, size
    // and weight by value. The table's 26 pairs give 26 steps.
    for (const auto &[size, weight] : textFonts) {
        steps_.emplace_back([=] {
            TextLayout(characters, systemFontOfScaledSize(size, weight)).preloadGlyphs(UIScreen::main().scale());
        });
    }
    for (const double size : iconSizes)
        steps_.emplace_back([size] { drawIcon(size); });
    steps_.emplace_back([] { drawIcon(resvanaBoldSystemFourteen().lineHeight()); }); // beside a text of this size
    // Capturing the bare pointer is enough, because the names are string literals and live as long
    // as the program.
    for (const char *icon : icons)
        steps_.emplace_back([icon] { UIImage::named(icon); });
    // The results of this step and the next ones are dropped. One sample value is enough to run
    // the code once.
    steps_.emplace_back([] { isIconFont(UIFont().familyName()); });
    steps_.emplace_back([] { numberText(1); });
    steps_.emplace_back([] { formatPriceInDisplayCurrency(CurrencyCode("EUR"), 1); });
    steps_.emplace_back([] { dayMonthText(Calendar::today()); });
    steps_.emplace_back([] { RZFavoritesIcon::imageForStatus(false); });
    steps_.emplace_back(drawCard);
    steps_.emplace_back(prepareHeapForNextScreen); // last, or the other steps use it
}

// Runs the next step, if there is one, and tells whether more remain. The call that runs the last
// step already returns false, and later calls do nothing.
bool Preloader::loadNext()
{
    // The index advances before the step runs, so a step can't be started twice.
    if (next_ < steps_.size())
        steps_[next_++]();
    return next_ < steps_.size();
}

void Preloader::loadInSteps()
{
    constexpr double pause = 0.05;
    // The pause comes before the step, so the caller's own work finishes first. The timer captures
    // this object, which must still exist when it fires. The 53 steps need 53 pauses of 0.05
    // seconds, so the whole list takes at least 2.65 seconds.
    pause_ = Clock::after(pause, [this] {
        if (loadNext())
            loadInSteps();
    });
}

void Preloader::loadAll()
{
    // Takes up where the timed steps stopped: after 10 of 53, the other 43 run here without
    // pauses. A timer that is still pending then finds nothing left and doesn't start another.
    while (loadNext()) {
    }
}
