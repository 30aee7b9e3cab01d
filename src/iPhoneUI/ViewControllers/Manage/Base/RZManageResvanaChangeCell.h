#pragma once

#include "UI/Presentation/Cells/RZTableViewCell.h"

class UILabel;

// A name on the leading side and a value on the other. Both wrap, and the row grows to fit.
class RZManageResvanaChangeCell : public RZTableViewCell
{
public:
    explicit RZManageResvanaChangeCell(const QString &name, const QString &value = {});

    UILabel &nameLabel() const { return *nameLabel_; }
    UILabel &valueLabel() const { return *valueLabel_; }
    void setColor(const QColor &color);
    // A glyph of the icon font, on a tile.
    void setIcon(QChar glyph, const QColor &tileColor);
    void setSubtitle(const QString &text);

private:
    const std::shared_ptr<UILabel> iconLabel_, nameLabel_, subtitleLabel_, valueLabel_;
};

// A row that opens another screen.
std::shared_ptr<RZManageResvanaChangeCell> disclosureCell(const QString &name, QChar glyph);
