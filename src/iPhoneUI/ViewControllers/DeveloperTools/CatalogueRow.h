/*
 * Declares a pressable row that paints its own arrow and keeps its title to serve as the default
 * accessibility label.
 */
#pragma once

#include "Platform/Controls/PressableControl.h"

// A row that opens a catalogue page.
class CatalogueRow : public PressableControl
{
public:
    CatalogueRow(const QString &title, const QString &summary);

    void drawRect(QPainter &painter, const QRectF &rect) override;

protected:
    void stateChanged() override;
    QString defaultAccessibilityLabel() const override { return title_; }

private:
    QString title_;
};
