#pragma once

#include "Core/Guides/Places/RZLocationRecord.h"
#include "UI/Images/URLImageView.h"

// A photo of a guide in a list. It is loaded at the view's size, so that scrolling stays smooth.
class GuideImageView : public URLImageView
{
public:
    GuideImageView();

    // The placeholder is shown until the photo has loaded, and if there is none.
    void showPhoto(const QUrl &url, const UIImage &placeholder);

    void layoutSubviews() override;
};

// Placeholders
UIImage citySymbolImage(qint64 cityUFI);
UIImage placeSymbolImage(GuidePlaceKind kind);
