#pragma once

#include "Platform/Views/UIView.h"

// The accessory and editing icons of a table cell.
class TableCellIcon : public UIView
{
public:
    enum class Kind { Disclosure, Checkmark, Delete, Insert, Reorder };

    explicit TableCellIcon(Kind kind);

    Kind kind() const { return kind_; }
    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    const Kind kind_;
};
