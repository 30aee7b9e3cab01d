#pragma once

#include "Core/Tracking/ExperimentVariant.h"
#include "servers/Servers/Variants.h"
#include "servers/World/World.h"

#include <gtest/gtest.h>

#include <list>

// Puts all experiments into the variants that ./run assigns, already for the first launch.
class VariantsOfRun
{
public:
    explicit VariantsOfRun(World &world)
    {
        EXPECT_EQ(parseVariants(chosenVariants(), world.experiments), "");
        for (const auto &[tag, variant] : world.experiments.asKeyValueRange())
            variants_.emplace_back(tag, variant);
    }

private:
    std::list<ExperimentVariant> variants_;
};
