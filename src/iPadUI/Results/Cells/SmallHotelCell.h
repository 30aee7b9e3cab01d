#pragma once

#include "iPadUI/Results/Cells/HotelCell.h"

// A row of the narrow results list beside a property's page. It has no room for the stamp, so it says "sold out" in
// its column.
class SmallHotelCell : public HotelCell
{
public:
    static inline const QString identifier = QStringLiteral("HotelCellVerySmall");

    explicit SmallHotelCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                            const QString &reuseIdentifier = identifier);

private:
    void showTexts(const Hotel &hotel, bool isMarked) override;

    const std::shared_ptr<UILabel> soldOutLabel_, lastReservationText_;
};
