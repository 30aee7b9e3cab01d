#include "UI/Reviews/Rating/RZRReviewAnswerColoring.h"

#include "UI/DesignSystem/ResvanaColors.h"

// Each answer has two glyphs, for the review form and for the check-in.
static QColor brightColorForText(const QString &glyph)
{
    switch (glyph.isEmpty() ? 0 : glyph.front().unicode()) {
    case 0xB351: return resvanaRedColor02();
    case 0xB198:
    case 0xB16E: return resvanaOrangeColor02();
    case 0xB199:
    case 0xB16D: return resvanaYellowColor02();
    case 0xB200:
    case 0xB16F: return resvanaBrightBlueColor02();
    case 0xB201:
    case 0xB170: return resvanaGreenColor02();
    default: return resvanaGrayColor03();
    }
}

QColor textColorOfAnswer(RZRRatingOptionViewStyle style, const QString &glyph, RZRRatingOptionViewState state)
{
    if (state == RZRRatingOptionViewState::Unselected)
        return resvanaGrayColor03();
    if (state == RZRRatingOptionViewState::Selected)
        return highlightedTextColorOfAnswer(style, glyph);
    switch (style) {
    case RZRRatingOptionViewStyle::Gray: return resvanaGrayColor();
    case RZRRatingOptionViewStyle::Blue: return resvanaNavyBlueColor();
    case RZRRatingOptionViewStyle::Colorful: return resvanaGrayColor03();
    }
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
