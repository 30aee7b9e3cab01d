/*
 * Declares three painters for leisure photos, each drawing into a given QImage.
 */
#pragma once

#include "servers/World/WorldPhoto.h"

#include <QImage>

void paintBeach(const WorldPhoto &photo, QImage &picture);
void paintPool(const WorldPhoto &photo, QImage &picture);
void paintBreakfast(const WorldPhoto &photo, QImage &picture);
