#pragma once

#include "Core/Guides/Download/RZOfflineGuideIndex.h"

#include <QString>

// The events and goals of a download.
void trackGuideDownloadEvent(const QString &event, qint64 ufi);
void trackGuideDownloadStart(qint64 ufi);
void trackEndOfGuideComponent(GuideComponent component, const Error &error, qint64 ufi);
