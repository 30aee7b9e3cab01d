#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/RZGuideListTableViewCell.h"

// For lists whose rows are large photos.
void showPhotoRows(UITableView &table);
std::shared_ptr<RZGuideListTableViewCell> dequeuePhotoRow(UITableView &table);
