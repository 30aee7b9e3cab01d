/*
 * Shows a rating as a string of icon font glyphs in a label. The setters store their values and
 * call showRating, which rebuilds the font, text, accessibility label and size from all the stored
 * fields, so they can be called in any order.
 */
#include "UI/DesignSystem/Icons/RZRatingIconView.h"

#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZRatingIconView::RZRatingIconView(double rating, double height, bool isEstimated)
    : rating_(rating), height_(height), isEstimated_(isEstimated)
{
    setTextColor(resvanaYellowColor());
    showRating();
}

void RZRatingIconView::setRating(double rating, bool isEstimated)
{
    rating_ = rating;
    isEstimated_ = isEstimated;
    showRating();
}

void RZRatingIconView::setIconHeight(double height)
{
    height_ = height;
    showRating();
}

void RZRatingIconView::setPreferred(bool preferred)
{
    preferred_ = preferred;
    showRating();
}

UIImage RZRatingIconView::image() const
{
    return imageFromIcon(*this);
}

// Half a star takes the plural form of the next whole number.
static QString spokenRating(double rating)
{
    // A rating of 3.5 picks the text for 4 and then turns "4" into "3.5". A rating of 0 or less
    // has no spoken text.
    const int upper = int(std::ceil(rating));
    return upper <= 0 ? QString()
                      : pluralizedStringForTag("ios_filters_num_stars", upper)
                            .replace(QString::number(upper), QString::number(rating));
}

void RZRatingIconView::showRating()
{
    QString glyphs = isEstimated_ ? estimatedRatingGlyphString(rating_) : starRatingGlyphString(rating_);
    // The space only separates the partner icon from the rating, so it is left out when there are
    // no rating glyphs.
    if (preferred_ && !glyphs.isEmpty())
        glyphs = prefixBidiForString(glyphs) + prefixBidiForString(" ");
    if (preferred_)
        glyphs.append(preferredPartnerGlyph);
    setFont(resvanaFontWithSize(height_));
    setText(glyphs);
    setAccessibilityLabel(spokenRating(rating_));
    // Measures the font and text set above, so it comes after them.
    sizeToFit();
}
