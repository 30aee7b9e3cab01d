#pragma once

#include "Platform/Controls/UILabel.h"

// A blue banner with one centred line.
class BlueNotificationView : public UIView
{
public:
    explicit BlueNotificationView(const QRectF &frame = {});

    const std::shared_ptr<UILabel> &contentLabel() const { return contentLabel_; }

private:
    const std::shared_ptr<UILabel> contentLabel_;
};
