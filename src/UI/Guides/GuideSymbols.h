#pragma once

#include "Core/Guides/Places/RZLocationRecord.h"
#include "Platform/Controls/UIImage.h"

enum class RZTransportType;

// The icons and colours of the city guides. Glyphs are for cityGuideFontWithSize(), unless noted.

// The city's landmark, or a generic one.
QChar iconTypeForUFI(qint64 ufi);
// "metro", "taxi" and so on. Null for an unknown name.
QChar iconTypeForTransport(const QString &name);
// For a metro or railway station.
QChar iconTypeForStation(RZTransportType type);
// "sun", "lightrain" and so on. An unknown name gives the sun.
QChar iconTypeForWeather(const QString &name);
QColor colorForWeather(const QString &name);

QColor colorForMapLocationType(GuidePlaceKind kind);
// For resvanaFontWithSize().
QChar characterIconForMapLocationType(GuidePlaceKind kind);

// A place's marker on the map. The selected one is twice as large.
UIImage guideMarkerImage(GuidePlaceKind kind, bool isSelected = false);
// With the symbol of saved places at its corner.
UIImage savedGuideMarkerImage(GuidePlaceKind kind);
// A white glyph of resvanaFontWithSize() on a circle with a white border.
UIImage createCircleImageWithIcon(QChar icon, const QColor &fillColor, int circleSize, double iconHeight);
