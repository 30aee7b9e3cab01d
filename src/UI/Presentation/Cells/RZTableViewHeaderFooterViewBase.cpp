/*
 * Lets both labels of a section header wrap onto as many lines as they need, and insets the
 * content by 16 at the sides.
 */
#include "UI/Presentation/Cells/RZTableViewHeaderFooterViewBase.h"

#include "Platform/Controls/UILabel.h"

RZTableViewHeaderFooterViewBase::RZTableViewHeaderFooterViewBase(const QString &reuseIdentifier)
    : UITableViewHeaderFooterView(reuseIdentifier)
{
    constexpr double margin = 16;
    contentView()->setLayoutMargins({0, margin, 0, margin});
    textLabel()->setNumberOfLines(0);
    detailTextLabel()->setNumberOfLines(0);
}
