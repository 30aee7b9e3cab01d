#pragma once

#include "servers/World/WorldPhoto.h"

#include <QByteArray>

#include <vector>

class WorldGuide;

struct GuidePicture
{
    qint64 id;
    WorldPhoto photo;
    bool isPortrait; // only needed small
    QByteArray large = {}, small = {};
};

std::vector<GuidePicture> picturesOf(const WorldGuide &guide);
// Paints them, which takes seconds, and packs them under the paths that the guide uses. Any thread.
QByteArray pictureArchive(std::vector<GuidePicture> pictures);
