#pragma once

#include "DataSources/RZSegmentedHeaderView.h"

// Shows the title above the segmented control.
class RZDefaultSegmentedHeaderView : public RZSegmentedHeaderView
{
public:
    explicit RZDefaultSegmentedHeaderView(const QString &reuseIdentifier = {});
};
