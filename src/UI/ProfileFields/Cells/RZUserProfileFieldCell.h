#pragma once

#include "Platform/Foundation/IndexPath.h"
#include "UI/Presentation/Cells/RZTableViewCell.h"
#include "UI/ProfileFields/Cells/RZUserProfilePalette.h"

// A row of the profile's forms. It grows with its text.
class RZUserProfileFieldCell : public RZTableViewCell
{
public:
    // The row's position in its section.
    enum class CellType { First, Middle, Last, Only };
    using Palette = std::shared_ptr<const RZUserProfilePalette>;

    explicit RZUserProfileFieldCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                    const QString &reuseIdentifier = {});

    const Palette &palette() const { return palette_; }
    void setPalette(const Palette &palette);
    CellType cellType() const { return cellType_; }
    void setCellType(CellType type);
    void setCellTypeForIndexPath(const IndexPath &path, UITableView &table);

    void layoutSubviews() override;
    QSizeF systemLayoutSizeFitting(const QSizeF &target, float horizontalPriority = UILayoutPriorityFittingSizeLevel,
                                   float verticalPriority = UILayoutPriorityFittingSizeLevel) override;

protected:
    virtual void showPalette(const RZUserProfilePalette &palette);

private:
    void showBorders();

    const UITableViewCellStyle cellStyle_;
    CellType cellType_ = CellType::Middle;
    Palette palette_;
    std::shared_ptr<UIView> containerView_, topBorder_, bottomBorder_, leftBorder_, rightBorder_;
};
