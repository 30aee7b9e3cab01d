/*
 * Declares a title cell that is also the delegate of its own photo strip, so swipes and taps on
 * the photos arrive here. The strip is the only record of whether there are photos, and the height
 * limit follows from it.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "UI/PhotoStrips/PhotoPagingView.h"

class RZOccupancyWithChildrenView;

// A room's name and occupancy, over its photos if it has any.
class RZRoomTitleTableViewCell : public UITableViewCell, public PhotoPagingViewDelegate
{
public:
    explicit RZRoomTitleTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                      const QString &reuseIdentifier = {});

    const std::shared_ptr<UILabel> &roomTitleLabel() const { return roomTitleLabel_; }
    void setOccupancy(int adults, int children, bool isDeal);
    void setPhotoURLs(const std::vector<PhotoURL> &photos);
    // Replaces an earlier handler; an empty one makes taps do nothing.
    void setPhotoTapHandler(std::function<void(int index)> handler) { photoTapped_ = std::move(handler); }

    bool showPhoto() const { return !photoStrip_->photoURLs().empty(); }
    // Depends on the current photos, so ask again after setPhotoURLs(): 224 with photos, 65
    // without. The cell itself doesn't enforce it.
    double maxHeight() const { return showPhoto() ? 224 : 65; }

    void didSwipeToPhotoAtIndex(int index) override;
    void didTapPhotoAtIndex(int index) override;

private:
    const std::shared_ptr<PhotoPagingView> photoStrip_ = std::make_shared<PhotoPagingView>();
    const std::shared_ptr<UIView> band_ = std::make_shared<UIView>();
    const std::shared_ptr<UILabel> roomTitleLabel_;
    const std::shared_ptr<RZOccupancyWithChildrenView> occupancyView_;
    std::function<void(int)> photoTapped_;
};
