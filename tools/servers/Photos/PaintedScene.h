/*
 * Declares the one call that paints and finishes a photo.
 */
#pragma once

#include "servers/World/WorldPhoto.h"

#include <QImage>

QImage paintedScene(const WorldPhoto &photo, QSize size);
