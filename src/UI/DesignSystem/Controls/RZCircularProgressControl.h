#pragma once

#include "Platform/Controls/PressableControl.h"
#include "Platform/Controls/UIImage.h"

class RZCircularProgressView;
class RZShapeView;
class UIImageView;
class UILabel;

enum class RZProgressSizeCategory { Free, Small, Regular };

// A round button with a ring that shows how far something has come. Inside it there is an image or else a short title.
// A state without either keeps showing what was there.
class RZCircularProgressControl : public PressableControl
{
public:
    explicit RZCircularProgressControl(RZProgressSizeCategory sizeCategory);

    double progress() const;
    void setProgress(double progress, bool animated = false);
    void setTitle(const QString &title, unsigned state = StateNormal);
    // Seen in a mirror where texts are read from right to left.
    void setImage(const UIImage &image, unsigned state = StateNormal);

    // Lies under the ring, and is empty until it is given a path.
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
