#pragma once

#include "Platform/Views/UIView.h"

class UIImage;

// Up to four captioned photos in two rows, as large as the view allows.
class RZPRSummaryThumbnailsContainerView : public UIView
{
public:
    // A camera stands for a photo that is null.
    void addPhoto(const UIImage &photo, const QString &title);
    void setPhoto(const UIImage &photo, size_t index);
    std::function<void(size_t index)> didSelectThumbnail;

    void layoutSubviews() override;

private:
    class Cell;

    std::vector<std::shared_ptr<Cell>> cells_;
};
