#pragma once

#include "Platform/Controls/PressableControl.h"
#include "Platform/Controls/UIImage.h"

class UILabel;

// A tappable row of a list that doesn't scroll: an optional icon, one or more labels and an optional arrow.
class ContactRow : public PressableControl
{
public:
    enum class Accessory { None, Disclosure };

    ContactRow(const UIImage &icon, std::vector<std::shared_ptr<UILabel>> labels, Accessory accessory);

    UILabel &titleLabel() const { return *labels_.front(); }

protected:
    void stateChanged() override;
    QString defaultAccessibilityLabel() const override;

private:
    const std::vector<std::shared_ptr<UILabel>> labels_;
};
