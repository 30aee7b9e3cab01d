#pragma once

#include "DataSources/RZSegmentedHeaderView.h"

// The title above the choice.
class RZDefaultSegmentedHeaderView : public RZSegmentedHeaderView
{
public:
    explicit RZDefaultSegmentedHeaderView(const QString &reuseIdentifier = {});
};
