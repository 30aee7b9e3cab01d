#pragma once

#include <QColor>
#include <QString>

#include <vector>

struct RZUnifiedFeedbackRating
{
    int number;
    QChar ratingText; // a face of the icon font
    QString title;
    QString reaction;
    QColor color;
};

// An answer to the poll about the application.
struct RZUnifiedFeedback
{
    QString type;
    QString freeText;
    const RZUnifiedFeedbackRating *rating = nullptr;
};
