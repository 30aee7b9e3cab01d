#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class RZCompletedResvana;

// The banner that offers the guide of the reservation's city. Sizes itself; the table handles the tap.
class ResvanaConfirmationCityGuideCell : public UITableViewCell
{
public:
    explicit ResvanaConfirmationCityGuideCell(const RZCompletedResvana &resvana, bool guideDownloaded = false);

private:
    void addPhoto(const QString &path);
};
