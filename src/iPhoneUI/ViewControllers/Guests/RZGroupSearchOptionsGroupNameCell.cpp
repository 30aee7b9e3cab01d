/*
 * Builds a row that can't be selected and whose text field fills the content view inside fixed
 * margins.
 */
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsGroupNameCell.h"

#include "Platform/Views/Arrangement.h"

RZGroupSearchOptionsGroupNameCell::RZGroupSearchOptionsGroupNameCell()
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    addFillingSubview(*contentView(), textField, {11, 15, 11, 15});
}
