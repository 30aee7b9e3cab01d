#pragma once

#include <QStringList>
#include <QVariantMap>

// The keys that a complete guide has and this record lacks, such as "b_landmarks.b_lm_id". The application reads
// incomplete guides too. Not used yet.
QStringList missingGuideKeys(const QVariantMap &record);
