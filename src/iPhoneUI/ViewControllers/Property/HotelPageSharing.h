#pragma once

#include "UI/Sharing/RZScreenshotSharingHelper.h"

class Hotel;
class HotelPageData;

void showShareSheet(UIViewController &page, const Hotel &hotel);
void shareByWechat(const Hotel &hotel);
// Null while its experiment is off. The page owns the result and the data.
std::shared_ptr<RZScreenshotSharingHelper> makeScreenshotSharer(UIViewController &page, const HotelPageData &data);
