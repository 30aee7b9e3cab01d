#pragma once

#include "UI/Presentation/Cells/RZTableViewCell.h"

// A row with an icon and a title that opens another screen. Sizes itself.
class HotelLinkCell : public RZTableViewCell
{
public:
    explicit HotelLinkCell(const QString &iconGlyph);

    // The glyphs follow the title, small and grey.
    void setTitle(const QString &title, const QString &glyphs = {});

private:
    const std::shared_ptr<UILabel> titleLabel_;
};
