#pragma once

#include "Platform/Text/UIFont.h"

#include <QColor>

struct RZDisambiguationRecentSearch;

// The texts and styles of a recent search row.
class RZDisambiguationRecentSearchViewModel
{
public:
    explicit RZDisambiguationRecentSearchViewModel(const RZDisambiguationRecentSearch &search);

    const QString &formattedTitle() const { return formattedTitle_; }
    // "5 Mar - 7 Mar, 2 adults"; a space if there are no dates, to keep the line height.
    const QString &formattedSubtitle() const { return formattedSubtitle_; }

    static UIFont titleFont();
    static QColor titleColor();
    static UIFont subtitleFont();
    static QColor subtitleColor();

private:
    QString formattedTitle_;
    QString formattedSubtitle_ = QStringLiteral(" ");
};
