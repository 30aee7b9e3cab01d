#pragma once

#include "Platform/Views/UIView.h"

class UIImage;
class UIImageView;

// A title and a subtitle, after a round picture if there is one.
class RZSubtitleWithThumbnailView : public UIView
{
public:
    RZSubtitleWithThumbnailView(const QString &title, const QString &subtitle);

    // Ignores a null image.
    void setImageWithRounding(const UIImage &image);

private:
    const std::shared_ptr<UIImageView> thumbnailView_;
};
