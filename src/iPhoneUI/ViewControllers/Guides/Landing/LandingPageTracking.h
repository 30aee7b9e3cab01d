#pragma once

struct CityGuide;

// For both landing pages of a guide.
void trackGuideVisit(const CityGuide &guide);
// When the traveller opens a part of the guide.
void trackGuideEngagement();
