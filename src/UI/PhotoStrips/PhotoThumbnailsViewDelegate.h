/*
 * Reports the tapped photo of a strip, with its view and index, and optionally scrolling.
 */
#pragma once

class UIView;

class PhotoThumbnailsViewDelegate
{
public:
    virtual ~PhotoThumbnailsViewDelegate() = default;
    virtual void didSelectHotelPhotoView(UIView &photoView, int index) = 0;
    // Only while the user scrolls.
    virtual void didScrollPhotoThumbnailsView() {}
};
