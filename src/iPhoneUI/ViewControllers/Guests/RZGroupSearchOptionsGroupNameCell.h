#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "Platform/TextInput/UITextField.h"

// A row for the name of a saved group. Shown only in the catalogue.
class RZGroupSearchOptionsGroupNameCell : public UITableViewCell
{
public:
    RZGroupSearchOptionsGroupNameCell();

    const std::shared_ptr<UITextField> textField = std::make_shared<UITextField>();
};
