#pragma once

#include "UI/Rooms/Cells/FittedContentCell.h"

class Resvana;

// The property, the dates, the rooms and the total of a reservation.
class RZResvanaOverviewCell : public FittedContentCell
{
public:
    enum class LumaroLine { Hidden, ShownIfSaving };

    RZResvanaOverviewCell(std::shared_ptr<const Resvana> stay, LumaroLine lumaroLine);

    void reloadData();

private:
    class Content;

    const std::shared_ptr<Content> overview_;
};
