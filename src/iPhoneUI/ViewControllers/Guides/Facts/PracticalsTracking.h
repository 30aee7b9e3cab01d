#pragma once

struct CityGuide;

// For the two screens with practical information. Call it each time that one appears.
void trackPracticals(const CityGuide &guide);
