#pragma once

#include <optional>
#include <string>

// An experiment whose variant is cached for the lifetime of a screen. Each device type has its own tag; an empty tag
// gives the base variant. Main thread only.
class RZStableExperiment
{
public:
    RZStableExperiment(std::string iphoneTag, std::string ipadTag);

    // The exposure is recorded with the first call after a recheck.
    int trackVariant();
    bool isTracked() const;
    // The next call reads the variant again.
    void recheck() { variant_.reset(); }

private:
    std::string iphoneTag_;
    std::string ipadTag_;
    std::optional<int> variant_;
    int generation_ = 0; // the number of global rechecks when the variant was read
};

// Like recheck() on every stable experiment.
void recheckStableExperiments();
