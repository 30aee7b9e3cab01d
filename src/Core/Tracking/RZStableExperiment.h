#pragma once

#include <optional>
#include <string>

// An experiment whose variant stays the same while a screen stands, whatever the server says meanwhile. Each kind of
// device has a tag of its own, or an empty one, and then the base variant. Main thread.
class RZStableExperiment
{
public:
    RZStableExperiment(std::string iphoneTag, std::string ipadTag);

    // The exposure is recorded with the first call after a recheck.
    int trackVariant();
    bool isTracked() const;
    // The next call asks for the variant anew.
    void recheck() { variant_.reset(); }

private:
    std::string iphoneTag_;
    std::string ipadTag_;
    std::optional<int> variant_;
    int generation_ = 0; // the number of global rechecks when the variant was read
};

// Like recheck() on every stable experiment.
void recheckStableExperiments();
