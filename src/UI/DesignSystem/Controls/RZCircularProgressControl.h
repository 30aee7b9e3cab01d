#pragma once

#include "Platform/Controls/PressableControl.h"
#include "Platform/Controls/UIImage.h"

class RZCircularProgressView;
class RZShapeView;
class UIImageView;
class UILabel;

enum class RZProgressSizeCategory { Free, Small, Regular };

// A round button with a progress ring around an image or a short title. A state that has neither keeps the previous
// content.
class RZCircularProgressControl : public PressableControl
{
public:
    explicit RZCircularProgressControl(RZProgressSizeCategory sizeCategory);

    double progress() const;
    void setProgress(double progress, bool animated = false);
    void setTitle(const QString &title, unsigned state = StateNormal);
    // Mirrored in right-to-left layouts.
    void setImage(const UIImage &image, unsigned state = StateNormal);

    // Below the ring; empty until a path is set.
    const std::shared_ptr<RZShapeView> &shapeView() const { return shapeView_; }
    const std::shared_ptr<RZCircularProgressView> &progressView() const { return progressView_; }
    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }

    void setFrame(const QRectF &frame) override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    QSizeF intrinsicContentSize() const override;
    void layoutSubviews() override;

protected:
    void stateChanged() override { setNeedsLayout(); }
    QString defaultAccessibilityLabel() const override;
    QString defaultAccessibilityValue() const override;

private:
    const RZProgressSizeCategory sizeCategory_;
    std::shared_ptr<RZShapeView> shapeView_;
    std::shared_ptr<RZCircularProgressView> progressView_;
    std::shared_ptr<UIImageView> imageView_;
    std::shared_ptr<UILabel> titleLabel_;
    std::map<unsigned, QString> titles_;
    std::map<unsigned, UIImage> images_;
};
