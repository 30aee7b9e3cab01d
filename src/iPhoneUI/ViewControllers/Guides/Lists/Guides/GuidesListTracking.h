#pragma once

#include "Core/Guides/Lists/ListedGuides.h"

// The events of the list of guides.
void trackGuidesList();
void trackGuidesListEvent(const QString &action, qint64 ufi = 0);
void trackTappedGuide(const QString &action, const QString &logEvent, const ListedGuide &guide);
void trackOpenedGuide(const ListedGuide &guide);
