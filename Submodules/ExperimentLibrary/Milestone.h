#pragma once

#include <QDateTime>

#include <map>
#include <string>

// An exposure, stage or goal to report to the server.
struct Milestone
{
    enum Kind { Exposure, Stage, Goal } kind;
    std::string tag;  // of the experiment
    std::string name; // the variant, or the number or name of the stage or goal
    friend auto operator<=>(const Milestone &, const Milestone &) = default;
};

using Milestones = std::map<Milestone, QDateTime>;
