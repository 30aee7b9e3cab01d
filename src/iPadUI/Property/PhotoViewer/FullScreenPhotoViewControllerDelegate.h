#pragma once

// Both are called before the viewer starts to close.
class FullScreenPhotoViewControllerDelegate
{
public:
    virtual ~FullScreenPhotoViewControllerDelegate() = default;
    virtual void dismissAndScrollToRooms() = 0;
    virtual void dismissAndShowPhotoAtIndex(int index) = 0;
};
