#pragma once

#include "Platform/Text/UIFont.h"

#include <QColor>

struct RZDisambiguationRecentSearch;

// What the row of a recent search says, and how it looks.
class RZDisambiguationRecentSearchViewModel
{
public:
    explicit RZDisambiguationRecentSearchViewModel(const RZDisambiguationRecentSearch &search);

    const QString &formattedTitle() const { return formattedTitle_; }
    // "5 Mar - 7 Mar, 2 adults"; a blank keeps its line where there are no dates.
    const QString &formattedSubtitle() const { return formattedSubtitle_; }

    static UIFont titleFont();
    static QColor titleColor();
    static UIFont subtitleFont();
    static QColor subtitleColor();

private:
    QString formattedTitle_;
    QString formattedSubtitle_ = QStringLiteral(" ");
};
