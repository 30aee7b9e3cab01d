/*
 * Declares the sky and the trees that outdoor scenes put on a stage.
 */
#pragma once

#include "servers/Photos/PhotoStage.h"
#include "servers/World/WorldRandom.h"

void paintSky(PhotoStage &stage, WorldRandom &rng, bool isNight);
void paintTree(PhotoStage &stage, QVector3D foot, double tall, bool isNight, quint64 seed);
