/*
 * Turns the scroll offset of one list at a time into a header position. While unlocked, the list
 * has a top inset of travel_ and the header moves with it; once locked, the inset is zero and only
 * a pull below the top moves the header.
 */
#include "iPhoneUI/ViewControllers/Guides/Landing/Tabs/CollapsingHeader.h"

CollapsingHeader::CollapsingHeader(double travel, std::function<void(double)> move)
    : travel_(travel), move_(std::move(move))
{
}

void CollapsingHeader::follow(UIScrollView &list)
{
    scrolling_.end();
    list_ = &list;
    list.setAlwaysBounceVertical(true); // so that a short list can pull the header down again
    list.setContentInset({headerLocked_ ? 0 : travel_, 0, 0, 0});
    // With a travel of 256 and a distance of 100 the offset is -156, which maps back to 100, so
    // changing lists leaves the header in place.
    list.setContentOffset({0, headerLocked_ ? 0 : distance_ - travel_});
    scrolling_ = list.observe("contentOffset", [this] { listDidScroll(); });
}

void CollapsingHeader::listDidScroll()
{
    if (headerLocked_)
        updateLockedHeader();
    else
        updateUnlockedHeader();
}

void CollapsingHeader::updateUnlockedHeader()
{
    moveTo(std::clamp(list_->contentOffset().y() + list_->contentInset().top, 0.0, travel_));
    if (distance_ < travel_)
        return;
    // The flag changes before the inset, since a new inset can itself scroll the list.
    headerLocked_ = true;
    list_->setContentInset({});
}

void CollapsingHeader::updateLockedHeader()
{
    constexpr double pullThatUnlocks = 100;
    const double offset = list_->contentOffset().y();
    moveTo(travel_ + std::min(offset, 0.0));
    if (offset > -pullThatUnlocks)
        return;
    headerLocked_ = false;
    softenIt_ = true;
    // An offset of -100 gave 256 - 100 = 156 above, and gives -100 + 256 = 156 with the new inset.
    list_->setContentInset({travel_, 0, 0, 0});
}

void CollapsingHeader::moveTo(double distance)
{
    if (distance == distance_)
        return;
    distance_ = distance;
    if (std::exchange(softenIt_, false))
        UIView::animate(0.15, [this] { move_(distance_); });
    else
        move_(distance_);
}
