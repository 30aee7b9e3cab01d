#pragma once

#include "Core/Guides/Download/RZOfflineGuideIndex.h"
#include "Core/Guides/Lists/ListedGuides.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

class UILabel;
class UIProgressView;

// A guide in the list of guides: a photo of the city with its name and the stay. On a tablet also the state of the
// guide, with the button that fits it.
class CityGuideListEntryCell : public UITableViewCell
{
public:
    static double rowHeight(double tableWidth);

    struct Actions
    {
        std::function<void()> downloadTapped, deleteTapped;
    };

    CityGuideListEntryCell(const ListedGuide &guide, const Actions &actions);

protected:
    QString defaultAccessibilityLabel() const override;

private:
    std::shared_ptr<UIView> stateView(const ListedGuide &guide, const Actions &actions);
    std::shared_ptr<UIView> makeProgress(qint64 ufi);
    void showProgress(const RZOfflineGuideIndex &index);

    const std::shared_ptr<UILabel> titleLabel_, checkInLabel_;
    std::shared_ptr<UILabel> progressLabel_; // null unless the guide is being downloaded
    std::shared_ptr<UIProgressView> progressView_;
    Subscription progress_;
};
