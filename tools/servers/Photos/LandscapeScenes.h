/*
 * Declares the function that paints a mountain photo into a QImage.
 */
#pragma once

#include "servers/World/WorldPhoto.h"

#include <QImage>

void paintMountains(const WorldPhoto &photo, QImage &picture);
