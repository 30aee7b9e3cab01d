/*
 * Declares the table cell that shows one viewed hotel through its model.
 */
#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVTableViewCell.h"

class RZRecentlyViewModel;

// The self-sizing row of a recently viewed property.
class RZRecentlyViewTableViewCell : public SSVTableViewCell
{
public:
    RZRecentlyViewTableViewCell();
    // Passed to the base class as the reuse identifier, so dequeuing has to use this same string.
    static inline const QString identifier = QStringLiteral("NewHotelCellID");

    void setModel(const std::shared_ptr<RZRecentlyViewModel> &model);

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();
};
