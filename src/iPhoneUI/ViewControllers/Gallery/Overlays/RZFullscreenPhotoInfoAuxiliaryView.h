/*
 * Declares an overlay whose two caption labels are created once and then only get new texts for
 * each photo.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Gallery/Overlays/RZFullScreenAuxiliaryView.h"

// Adds the photo's caption above the toolbar.
class RZFullscreenPhotoInfoAuxiliaryView : public RZFullScreenAuxiliaryView
{
public:
    explicit RZFullscreenPhotoInfoAuxiliaryView(Weak<RZFullScreenAuxiliaryViewDelegate> delegate);

    void setCaption(const QString &title, const QString &subtitle);

private:
    const std::shared_ptr<UILabel> titleLabel_, subtitleLabel_;
};
