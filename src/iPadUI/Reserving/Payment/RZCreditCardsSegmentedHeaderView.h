#pragma once

#include "DataSources/RZSegmentedHeaderView.h"

// The payment section's title, above the choice between a stored and a new card.
class RZCreditCardsSegmentedHeaderView : public RZSegmentedHeaderView
{
public:
    explicit RZCreditCardsSegmentedHeaderView(const QString &reuseIdentifier = {});

    void setTitle(const QString &title) override { RZSegmentedHeaderView::setTitle(title.toUpper()); }
};
