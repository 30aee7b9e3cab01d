#include "UI/ProfileFields/Cells/RZUserProfileFieldCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableView.h"

RZUserProfileFieldCell::RZUserProfileFieldCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : RZTableViewCell(style, reuseIdentifier), cellStyle_(style), containerView_(std::make_shared<UIView>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setBackgroundColor(Qt::transparent);
    containerView_->setBackgroundColor(Qt::white);
    for (std::shared_ptr<UIView> *border : {&topBorder_, &bottomBorder_, &leftBorder_, &rightBorder_}) {
        *border = std::make_shared<UIView>();
        containerView_->addSubview(*border);
    }
    setBackgroundView(containerView_);
}

void RZUserProfileFieldCell::setPalette(const Palette &palette)
{
    if (!palette || std::exchange(palette_, palette) == palette)
        return;
    setSeparatorInset(palette->cellSeparatorInset);
    showBorders();
    showPalette(*palette);
    setNeedsLayout();
}

void RZUserProfileFieldCell::showPalette(const RZUserProfilePalette &palette)
{
    if (cellStyle_ != UITableViewCellStyle::Subtitle)
        return;
    textLabel()->setTextColor(palette.cellTitleColor);
    detailTextLabel()->setTextColor(palette.cellSubtitleColor);
}

void RZUserProfileFieldCell::setCellType(CellType type)
{
    cellType_ = type;
    showBorders();
}

void RZUserProfileFieldCell::setCellTypeForIndexPath(const IndexPath &path, UITableView &table)
{
    const int last = table.numberOfRowsInSection(path.section) - 1;
    if (last == 0)
        setCellType(CellType::Only);
    else
        setCellType(path.row == 0 ? CellType::First : path.row == last ? CellType::Last : CellType::Middle);
}

void RZUserProfileFieldCell::showBorders()
{
    if (!palette_)
        return;
    const bool isFirst = cellType_ == CellType::First || cellType_ == CellType::Only;
    const bool isLast = cellType_ == CellType::Last || cellType_ == CellType::Only;
    topBorder_->setBackgroundColor(isFirst ? palette_->cellOuterBorderColor : palette_->cellInnerBorderColor);
    bottomBorder_->setBackgroundColor(isLast ? palette_->cellOuterBorderColor : palette_->cellInnerBorderColor);
    leftBorder_->setBackgroundColor(palette_->cellOuterBorderColor);
    rightBorder_->setBackgroundColor(palette_->cellOuterBorderColor);
}

void RZUserProfileFieldCell::layoutSubviews()
{
    RZTableViewCell::layoutSubviews();
    constexpr double line = 0.5;
    const double margin = palette_ ? palette_->cellCardMargin : 0;
    containerView_->setFrame(inset(bounds(), margin, 0));
    const double width = containerView_->bounds().width(), height = containerView_->bounds().height();
    leftBorder_->setFrame({0, 0, line, height});
    rightBorder_->setFrame({width - line, 0, line, height});
    bottomBorder_->setFrame({line, height - line, width - 2 * line, line});
    topBorder_->setFrame({line, 0, width - 2 * line, line});
}

QSizeF RZUserProfileFieldCell::systemLayoutSizeFitting(const QSizeF &target, float horizontalPriority,
                                                       float verticalPriority)
{
    const QSizeF size = RZTableViewCell::systemLayoutSizeFitting(target, horizontalPriority, verticalPriority);
    return {size.width(), std::max(size.height(), palette_ ? palette_->fieldCellHeight : 0)};
}
