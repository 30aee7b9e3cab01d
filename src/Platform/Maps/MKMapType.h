/*
 * Names the kinds of map that can be chosen.
 */
#pragma once

enum class MKMapType { Standard, Satellite, Hybrid };
