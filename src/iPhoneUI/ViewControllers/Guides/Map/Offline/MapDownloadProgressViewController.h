#pragma once

#include "Core/Guides/Download/RZOfflineGuideIndex.h"
#include "Platform/Views/UIViewController.h"

class GuideLabel;
class UIProgressView;

// A strip with the progress of a guide's offline map: first of its tiles, then of its routing graph.
// Shown only in the catalogue.
class MapDownloadProgressViewController : public UIViewController
{
public:
    explicit MapDownloadProgressViewController(qint64 cityUFI);

    void mapProgressUpdated(double progress);
    void graphProgressUpdated(double progress);

    void viewDidLoad() override;
    void viewDidLayoutSubviews() override;

private:
    void downloadDidAdvance(const RZOfflineGuideIndex &index);
    void show(const QString &title, double progress);

    const std::shared_ptr<GuideLabel> progressTitleLabel_, progressPercentageLabel_;
    const std::shared_ptr<UIProgressView> progressView_;
    Subscription download_;
};
