#pragma once

#include "Platform/Containers/Alerts/UIActionSheet.h"

#include <QStringList>

// Overlays its buttons with titles in the brand font, in screen order.
class CustomActionSheet : public UIActionSheet
{
public:
    using UIActionSheet::UIActionSheet;

    const QStringList &buttonTitles() const { return buttonTitles_; }
    void setButtonTitles(const QStringList &titles) { buttonTitles_ = titles; }

protected:
    void sheetDidLayoutSubviews(UIView &sheet) override;

private:
    QStringList buttonTitles_;
};
