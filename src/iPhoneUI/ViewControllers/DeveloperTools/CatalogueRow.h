#pragma once

#include "Platform/Controls/UIControl.h"

// Leads from the list to a page.
class CatalogueRow : public UIControl
{
public:
    CatalogueRow(const QString &title, const QString &summary);

    void drawRect(QPainter &painter, const QRectF &rect) override;

protected:
    void stateChanged() override;
    QString defaultAccessibilityLabel() const override { return title_; }
    unsigned defaultAccessibilityTraits() const override
    {
        return UIControl::defaultAccessibilityTraits() | TraitButton;
    }

private:
    QString title_;
};
