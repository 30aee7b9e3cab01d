/*
 * Warms up fonts by laying out a short text in each and dropping the result. One counter runs
 * through the text fonts and then the icon sizes, so loadAll() continues where loadInSteps() has
 * got to.
 */
#include "UI/DesignSystem/FontLoader.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Text/TextLayout.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// Functions instead of fonts, so that a font is only created when its turn comes.
static constexpr UIFont (*textFonts[])() = {
    resvanaBody,           resvanaBodyBold,         resvanaTitleBold,
    resvanaSubtitleMedium, resvanaSubtitle,         resvanaBodyMedium,
    resvanaTitle,          resvanaHeader2,          resvanaTitleSemibold,
    resvanaTitleMedium,    resvanaHeading1Medium,   resvanaBodySmallerLight,
    resvanaBodySmall,      resvanaBoldSmallerLight, resvanaBodySmallSemibold,
    resvanaHeading3Light,
};
static constexpr double iconSizes[] = {13, 16, 18, 20, 24, 26, 48};

bool FontLoader::loadNext()
{
    // Indexes 0 to 15 are text fonts and 16 to 22 icon sizes; from 23 on the result is false,
    // which ends both kinds of loading.
    const size_t index = next_++;
    if (index < std::size(textFonts)) {
        TextLayout(translatedStringForTag("search"), textFonts[index]());
        return true;
    }
    const size_t icon = index - std::size(textFonts);
    if (icon < std::size(iconSizes))
        TextLayout(QString(preferredPartnerGlyph), resvanaFontWithSize(iconSizes[icon]));
    return icon < std::size(iconSizes);
}

void FontLoader::loadInSteps()
{
    constexpr double pause = 0.05;
    // The first font waits too, and the next step is only scheduled after a load, so slow loads
    // don't pile up.
    pause_ = Clock::after(pause, [this] {
        if (loadNext())
            loadInSteps();
    });
}

void FontLoader::loadAll()
{
    while (loadNext()) {
    }
}
