#pragma once

#include <QColor>
#include <QString>

// Nothing is chosen yet, this answer is, or another one is.
enum class RZRRatingOptionViewState { Normal, Selected, Unselected };
enum class RZRRatingOptionViewStyle { Gray, Blue, Colorful };

// The colours of an answer to a review's question. In the colourful style they depend on the glyph.
QColor textColorOfAnswer(RZRRatingOptionViewStyle style, const QString &glyph, RZRRatingOptionViewState state);
QColor highlightedTextColorOfAnswer(RZRRatingOptionViewStyle style, const QString &glyph);
