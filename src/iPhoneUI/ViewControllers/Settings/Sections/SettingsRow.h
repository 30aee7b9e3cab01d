/*
 * Describes one settings row as plain data; designated initialisers must name the fields in the
 * order they are declared.
 */
#pragma once

#include "Platform/Controls/UIImage.h"

#include <functional>

class SettingsViewController;

struct SettingsRow
{
    QString title;
    std::function<void(SettingsViewController &vc)> select;
    bool isChecked = false;
    QString identifier = {}; // for accessibility
    UIImage image = {};
    QString detail = {};
    bool opensList = false;
    bool isLink = false; // in the colour of links
};
