#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// A caption above a white card. Sections get their height from their constraints and animate changes to it, so the
// screen only stacks them.
class ResvanaConfirmationSectionView : public UIView
{
public:
    // Without a title there is no caption.
    explicit ResvanaConfirmationSectionView(const QString &title = {});

    void layoutSubviews() override;

protected:
    const std::shared_ptr<UIView> &contentView() const { return contentView_; }
    // Called when the width crosses the limit for the compact layout. Sections start in the full one.
    virtual void setCompact(bool /*isCompact*/) {}

private:
    const std::shared_ptr<UIView> contentView_ = std::make_shared<UIView>();
    bool isCompact_ = false;
};
