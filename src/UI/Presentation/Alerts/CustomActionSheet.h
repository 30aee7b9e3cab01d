#pragma once

#include "Platform/Containers/UIActionSheet.h"

#include <QStringList>

// Lays titles in the brand's type over its buttons, in their order on the screen.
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
