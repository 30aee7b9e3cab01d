#pragma once

#include "Platform/Controls/UIImageView.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"

// Posted by the image view at each zoom step above the fitted size, and when it is back at that size.
inline const QString HPFullScreenImageShouldHideHUD = QStringLiteral("HPFullScreenImageShouldHideHUD");
inline const QString HPFullScreenImageShouldShowHUD = QStringLiteral("HPFullScreenImageShouldShowHUD");

// The double tap, for which the gallery's single tap waits.
class RZGExclusiveTapGestureRecognizer : public UITapGestureRecognizer
{
public:
    using UITapGestureRecognizer::UITapGestureRecognizer;
};

// A picture that is fitted to the view and can be zoomed. A new picture or size resets the zoom.
class RZGFullScreenGalleryImageView : public UIView, public UIScrollViewDelegate
{
public:
    RZGFullScreenGalleryImageView();

    // The largest rectangle of the picture's proportions that fits, centred. Empty for an empty picture.
    static QRectF fittedRect(const QSizeF &picture, const QRectF &bounds);

    const UIImage &image() const { return documentView_->image(); }
    void setImage(const UIImage &image);
    UIScrollView &scrollView() const { return *scrollView_; }
    // The picture as it is zoomed and scrolled now.
    QRectF pictureRectIn(const UIView &view) const { return scrollView_->convertRectTo(documentView_->frame(), &view); }

    void layoutSubviews() override;

    std::shared_ptr<UIView> viewForZooming(UIScrollView &) override { return documentView_; }
    void scrollViewDidZoom(UIScrollView &) override;
    void scrollViewDidEndZooming(UIScrollView &, double scale) override;

private:
    void fitPicture();
    void centerPicture();
    void handleDoubleTap();

    const std::shared_ptr<UIScrollView> scrollView_;
    const std::shared_ptr<UIImageView> documentView_ = std::make_shared<UIImageView>();
    const std::shared_ptr<RZGExclusiveTapGestureRecognizer> doubleTap_;
};
