/*
 * Arranges the page from top to bottom: a camera picture, the row of thumbnails and, at the lower
 * edge, the button for adding photos. It only does the layout and handles no taps.
 */
#include "UI/PhotoReviews/InStay/RZRInStayPhotosView.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Layout/UILayoutGuide.h"
#include "Platform/Views/UIScreen.h"
#include "UI/PhotoReviews/InStay/RZRInStayThumbnailGroupView.h"
#include "UI/Reviews/Controls/ReviewButtons.h"
#include "UI/Reviews/Controls/ReviewImages.h"

// The leading :: picks the free function that makes the button. Without it the name would mean the
// getter, which would return the member that is just being initialised.
RZRInStayPhotosView::RZRInStayPhotosView() : addPhotosButton_(::addPhotosButton())
{
    constexpr double smallScreenHeight = 480;
    const bool isSmall =
        Device::isTablet() || UIScreen::main().bounds().height() <= smallScreenHeight; // or in a popover
    const auto cameraView = std::make_shared<UIImageView>(isSmall ? smallCameraImage() : largeCameraImage());
    const auto content = columnOf({columnOf({cameraView}, 0, UIStackViewAlignment::Center),
                                   std::make_shared<RZRInStayThumbnailGroupView>(thumbnailViews_)},
                                  16);
    // Spans the free space above the button so that the content is centred there and not in the
    // whole page. With the top guide ending at 60 and the button starting at 700, it runs from 60
    // to 684 and the centre is 372.
    const auto area = std::make_shared<UILayoutGuide>();
    addLayoutGuide(area);
    addConstrainedSubviews(*this, {content, addPhotosButton_});
    activate({
        area->top() == topLayoutGuideView()->bottom(),
        area->bottom() == addPhotosButton_->top() - 16,
        content->centerY() == area->centerY(),
        content->leading() == leading() + contentInset,
        content->trailing() == trailing() - contentInset,
        addPhotosButton_->leading() == leading() + contentInset,
        addPhotosButton_->trailing() == trailing() - contentInset,
        addPhotosButton_->bottom() == bottom(),
    });
}
