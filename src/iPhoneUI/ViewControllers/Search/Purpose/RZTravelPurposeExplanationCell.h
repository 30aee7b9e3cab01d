/*
 * Declares a table cell that explains one travel purpose.
 */
#pragma once

#include "Core/DataModel/Search/TravelPurpose.h"
#include "UI/Presentation/Cells/RZTableViewCell.h"

// A travel purpose with its explanation.
class RZTravelPurposeExplanationCell : public RZTableViewCell
{
public:
    explicit RZTravelPurposeExplanationCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                            const QString &reuseIdentifier = {});

    void setTravelPurpose(TravelPurpose purpose);
    // Extends the base class's handling with the icon's colours and background. It leaves the
    // purpose alone.
    void setSelected(bool selected, bool animated = false) override;

private:
    void arrange();

    const std::shared_ptr<UILabel> iconBackgroundLabel_, iconForegroundLabel_, titleLabel_, subtitleLabel_;
};
