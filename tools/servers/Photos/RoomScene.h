/*
 * Declares the call that paints a furnished bedroom into a picture.
 */
#pragma once

#include "servers/World/WorldPhoto.h"

#include <QImage>

void paintRoom(const WorldPhoto &photo, QImage &picture);
