#pragma once

#include "Core/DataModel/Hotel/PhotoURL.h"
#include "UI/Presentation/Cells/RZTableViewCell.h"

// The first photos of a room in a row. Self-sizing.
class RoomThumbnailsCell : public RZTableViewCell
{
public:
    explicit RoomThumbnailsCell(const std::vector<PhotoURL> &photos);

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

private:
    std::vector<std::shared_ptr<UIView>> thumbnails_;
};
