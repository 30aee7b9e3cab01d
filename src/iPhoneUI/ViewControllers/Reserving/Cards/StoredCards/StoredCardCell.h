#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "UI/Presentation/Cells/RZTableViewCell.h"

// A row of the stored-card chooser.
class StoredCardCell : public RZTableViewCell
{
public:
    enum class State { Usable, Chosen, Unusable };

    // The row that offers a new card.
    StoredCardCell();
    StoredCardCell(const CreditCard &card, State state);
};
