#pragma once

#include <string_view>

class RZSearchOptions;

// Tracks one step of the funnel as an A/A experiment whose stages tell business travellers apart. The device's suffix
// is added to the tag.
void trackBusinessFunnelStep(std::string_view baseTag, const RZSearchOptions &search);
