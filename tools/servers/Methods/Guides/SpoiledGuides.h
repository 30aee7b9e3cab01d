#pragma once

#include <QVariant>

class World;
class WorldGuide;

// Removes the paths of files that the control command "spoilGuide" has made "unlisted".
void omitSpoiledPaths(QVariantMap &record, const WorldGuide &guide, World &world);
