#pragma once

#include "Core/Tracking/RZFlatExperimentsController.h"

// Puts an experiment into a variant until the end of the scope.
class ExperimentVariant
{
public:
    ExperimentVariant(const QString &tag, int variant) : tag_(tag) { set(variant); }
    ExperimentVariant(const ExperimentVariant &) = delete;
    ~ExperimentVariant() { set(std::nullopt); }

private:
    void set(std::optional<int> variant)
    {
        RZFlatExperimentsController::sharedController().etlib().overrideVariant(tag_, variant);
    }

    const QString tag_;
};
