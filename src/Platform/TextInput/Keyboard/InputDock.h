#pragma once

#include "Platform/Views/UIView.h"

// Contains the input accessory view and, below it, the keyboard or input view.
class InputDock : public UIView
{
public:
    explicit InputDock(std::function<void()> sizeChanged) : sizeChanged_(std::move(sizeChanged)) {}

    void setContent(const std::shared_ptr<UIView> &accessory, const std::shared_ptr<UIView> &input, double inputHeight);
    // The accessory view's owner is next in the responder chain.
    void setNextResponder(Weak<UIResponder> responder) { next_ = std::move(responder); }
    double heightIn(double width) const { return accessoryHeight(width) + inputHeight_; }
    double inputHeight() const { return inputHeight_; }

    void layoutSubviews() override;
    bool pointInside(const QPointF &point, const UIEvent *event) const override;
    UIResponder *nextResponder() const override { return next_.get(); }

private:
    void subviewContentSizeChanged() override { sizeChanged_(); }
    bool exchange(std::shared_ptr<UIView> &present, const std::shared_ptr<UIView> &view);
    double accessoryHeight(double width) const;

    const std::function<void()> sizeChanged_;
    Weak<UIResponder> next_;
    std::shared_ptr<UIView> accessory_, input_;
    double inputHeight_ = 0;
};
