#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "Platform/Text/UIFont.h"

#include <QColor>

#include <optional>
#include <vector>

// The appearance of the profile's forms. This one shows each section as a framed card.
struct RZUserProfilePalette
{
    RZUserProfilePalette();

    double cellCardMargin = 5;
    double fieldCellHeight = 50;
    UIEdgeInsets cellSeparatorInset{0, 10, 0, 0};

    QColor cellOuterBorderColor;
    QColor cellInnerBorderColor;
    QColor tableViewSeparatorColor = Qt::transparent;
    QColor fieldPlaceholderColor{199, 199, 205};
    QColor fieldTitleColor{0, 122, 255};
    QColor fieldTextColor = Qt::black;
    QColor cellTitleColor = Qt::black;
    QColor cellSubtitleColor = Qt::black;
    QColor switchCellTitleColor = fieldTitleColor;

    // If unset, section headers look like those of any table.
    std::optional<QColor> sectionHeaderColor;
    std::optional<UIFont> sectionHeaderFont;

    // For the catalogue.
    std::vector<std::pair<QString, QColor>> namedColors() const;
};

// Full-width rows without frames, in the brand's greys.
struct RZUserProfileOndrevoPalette : RZUserProfilePalette
{
    RZUserProfileOndrevoPalette();
};
