#pragma once

#include <QVariant>

class World;

// Downloads that a test has asked to spoil with the control command "spoilFile".
enum class Spoiling {
    None,
    Unlisted,  // responses don't mention the file
    Missing,   // 404
    Damaged,   // cut in half, with a matching length
    Escaping,  // an archive with a path that leads out of the folder
    Unrelated, // an archive without the expected file
    Unjoined,  // a routing graph in which no two streets meet
};

// The path is relative to the static host.
Spoiling spoilingOf(const QString &path, World &world);
// Removes the paths of unlisted files.
void omitUnlistedFiles(QVariantMap &guideRecord, World &world);
