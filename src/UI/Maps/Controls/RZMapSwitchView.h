#pragma once

#include "Platform/Controls/UIControl.h"
#include "Platform/Controls/UIImage.h"

class UIButton;

// Equally wide options with a title and an image, one of them selected. Sends ValueChanged when the user picks another.
class RZMapSwitchView : public UIControl
{
public:
    RZMapSwitchView();

    // The first option starts out selected.
    void addOption(const QString &title, const UIImage &image, const UIImage &selectedImage);
    void removeAllOptions();

    // The index of the selected option.
    std::optional<size_t> mode() const;
    void setMode(size_t mode);

    void layoutSubviews() override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    QSizeF intrinsicContentSize() const override;

protected:
    bool isElementByDefault() const override { return false; }

private:
    void optionTapped(size_t index);

    std::vector<std::shared_ptr<UIButton>> options_;
};
