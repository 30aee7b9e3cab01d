/*
 * Keeps a fraction and the layer that displays it; layout and tint changes both rerun show(),
 * because the bar's width depends on the bounds and its colour may come from the tint.
 */
#pragma once

#include "Platform/Views/UIView.h"

// A progress bar with a value from 0 to 1.
class UIProgressView : public UIView
{
public:
    explicit UIProgressView(const QRectF &frame = {});

    double progress() const { return progress_; }
    void setProgress(double progress, bool animated = false);
    // Defaults to the tint colour.
    void setProgressTintColor(const QColor &color);
    void setTrackTintColor(const QColor &color) { setBackgroundColor(color); }

    QSizeF intrinsicContentSize() const override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override { show(); }
    void tintColorDidChange() override { show(); }

protected:
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityValue() const override;
    unsigned defaultAccessibilityTraits() const override { return TraitUpdatesFrequently; }

private:
    void show();

    std::shared_ptr<CALayer> bar_;
    // Invalid until it is set, which makes show() fall back to tintColor().
    QColor progressTintColor_;
    double progress_ = 0;
};
