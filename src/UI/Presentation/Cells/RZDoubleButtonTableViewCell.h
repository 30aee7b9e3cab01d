/*
 * Offers a cell made from either plain or attributed titles. The buttons exist from construction
 * on but have no actions; callers add those through the accessors.
 */
#pragma once

#include "Platform/Controls/UIButton.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

// Two buttons side by side. Shown only in the catalogue.
class RZDoubleButtonTableViewCell : public UITableViewCell
{
public:
    // Each image precedes its title.
    RZDoubleButtonTableViewCell(const QString &leftTitle, const QString &rightTitle, const QColor &textColor,
                                const UIFont &textFont, const UIImage &leftImage = {}, const UIImage &rightImage = {});
    RZDoubleButtonTableViewCell(const AttributedString &leftTitle, const AttributedString &rightTitle);

    const std::shared_ptr<UIButton> &leftButton() const { return leftButton_; }
    const std::shared_ptr<UIButton> &rightButton() const { return rightButton_; }

private:
    // Makes the buttons without titles. It is private, so outside code has to supply them.
    RZDoubleButtonTableViewCell();

    std::shared_ptr<UIButton> leftButton_, rightButton_;
};
