/*
 * Chooses an answer's colour from its style, state and glyph. A selected answer takes its colour
 * from highlightedTextColorOfAnswer, so it looks the same as a pressed one. The glyph matters just
 * in the colourful style.
 */
#include "UI/Reviews/Rating/RZRReviewAnswerColoring.h"

#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/ResvanaColors.h"

// Each answer has two glyphs, for the review form and for the check-in.
static QColor brightColorForText(const QString &glyph)
{
    using namespace IconGlyph;
    if (glyph == angryFace)
        return resvanaRedColor02();
    if (glyph == sadFace || glyph == outlinedSadFace)
        return resvanaOrangeColor02();
    if (glyph == neutralFace || glyph == outlinedNeutralFace)
        return resvanaYellowColor02();
    if (glyph == happyFace || glyph == outlinedHappyFace)
        return resvanaBrightBlueColor02();
    if (glyph == excitedFace || glyph == outlinedExcitedFace)
        return resvanaGreenColor02();
    // Any other glyph falls back to the grey that unselected answers have.
    return resvanaGrayColor03();
}

QColor textColorOfAnswer(RZRRatingOptionViewStyle style, const QString &glyph, RZRRatingOptionViewState state)
{
    // The state is checked before the style, so the switch below handles Normal alone. In the blue
    // style an answer is navy both before and after it is chosen, and turns grey when another one
    // is.
    if (state == RZRRatingOptionViewState::Unselected)
        return resvanaGrayColor03();
    if (state == RZRRatingOptionViewState::Selected)
        return highlightedTextColorOfAnswer(style, glyph);
    switch (style) {
    case RZRRatingOptionViewStyle::Gray: return resvanaGrayColor();
    case RZRRatingOptionViewStyle::Blue: return resvanaNavyBlueColor();
    case RZRRatingOptionViewStyle::Colorful: return resvanaGrayColor03();
    }
    // Reaching this is undefined behaviour in a release build, so a new style needs a case in both
    // switches.
    Q_UNREACHABLE();
}

QColor highlightedTextColorOfAnswer(RZRRatingOptionViewStyle style, const QString &glyph)
{
    switch (style) {
    case RZRRatingOptionViewStyle::Gray: return resvanaBrightBlueColor();
    case RZRRatingOptionViewStyle::Blue: return resvanaNavyBlueColor();
    case RZRRatingOptionViewStyle::Colorful: return brightColorForText(glyph);
    }
    Q_UNREACHABLE();
}
