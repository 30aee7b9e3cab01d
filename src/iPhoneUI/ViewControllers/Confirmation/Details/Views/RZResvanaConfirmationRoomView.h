#pragma once

#include "Core/Confirmation/Details/ConfirmedRooms.h"
#include "Core/Support/CurrencyCode.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsColumn.h"

// The card for one kind of room, below a perforated edge.
class RZResvanaConfirmationRoomView : public DetailsColumn
{
public:
    RZResvanaConfirmationRoomView(const ConfirmedRooms &rooms, const CurrencyCode &currency);

    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    void loadRoomName(const ConfirmedRooms &rooms);
    void loadTotalPrice(double total, const CurrencyCode &currency);
};
