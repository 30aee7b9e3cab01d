#pragma once

#include "Core/DataModel/Responses/Attractions/RZJSONAttractionPassInfo.h"
#include "iPhoneUI/ViewControllers/AttractionPass/AttractionPassScreen.h"

class UIPageControl;
class UIPageViewController;

// Shows the codes of a pass, each on a page of its own, to be scanned at the attractions.
class RZAttractionPassViewController : public AttractionPassScreen
{
public:
    explicit RZAttractionPassViewController(std::shared_ptr<const RZJSONAttractionPassInfo> pass);
    void viewDidLoad() override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }

private:
    class Codes;

    std::shared_ptr<Codes> codes_;
    const std::shared_ptr<const RZJSONAttractionPassInfo> pass_;
};
