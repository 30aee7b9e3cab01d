/*
 * Follows the download of a city's guide and shows one of its two parts at a time as a title, a
 * percentage and a bar. Reports arrive in downloadDidAdvance, which picks the part and passes its
 * progress on to show. The labels and the bar exist from construction, so a report can be shown
 * before the view has loaded.
 */
#include "iPhoneUI/ViewControllers/Guides/Map/Offline/MapDownloadProgressViewController.h"

#include "Core/Guides/Download/RZTravelGuidesDownloader.h"
#include "Core/Localization/PercentText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIProgressView.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/GuideLabel.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

MapDownloadProgressViewController::MapDownloadProgressViewController(qint64 cityUFI)
    : progressTitleLabel_(std::make_shared<GuideLabel>()), progressPercentageLabel_(std::make_shared<GuideLabel>()),
      progressView_(std::make_shared<UIProgressView>())
{
    // Gives the strip a text and an empty bar until the first report. It comes before the observer
    // is added so that it can't overwrite a report.
    mapProgressUpdated(0);
    download_ = RZTravelGuidesDownloader::defaultDownloader().addProgressObserverForGuide(
        cityUFI, [this](const RZOfflineGuideIndex &index) { downloadDidAdvance(index); });
}

void MapDownloadProgressViewController::downloadDidAdvance(const RZOfflineGuideIndex &index)
{
    const auto map = index.statusOfComponent(GuideComponent::Map);
    // The routing graph gets its turn once the map part has finished, so the bar can fall back:
    // after the map reaches 100%, a graph at 0.1 shows 10%. In any other state, the progress of
    // the map is shown.
    if (map.state == RZTravelGuideDownloadState::Finished)
        graphProgressUpdated(index.statusOfComponent(GuideComponent::Routing).progress);
    else
        mapProgressUpdated(map.progress);
}

void MapDownloadProgressViewController::mapProgressUpdated(double progress)
{
    show(translatedStringForTag("ios_explorer_downloading_map"), progress);
}

void MapDownloadProgressViewController::graphProgressUpdated(double progress)
{
    show(translatedStringForTag("ios_explorer_downloading_graph"), progress);
}

void MapDownloadProgressViewController::show(const QString &title, double progress)
{
    progressTitleLabel_->setText(title);
    // Progress is a fraction: 0.42 gives the text for 42 percent, while the bar takes 0.42 itself.
    progressPercentageLabel_->setText(percentText(100 * progress));
    progressView_->setProgress(progress);
}

void MapDownloadProgressViewController::viewDidLoad()
{
    const QColor faintWhite(255, 255, 255, 204);
    view()->setBackgroundColor(QColor(0, 52, 128, 128));
    for (const auto &label : {progressTitleLabel_, progressPercentageLabel_}) {
        label->setFont(resvanaBodySmallerLight());
        label->setTextColor(faintWhite);
        view()->addSubview(label);
    }
    progressView_->setProgressTintColor(faintWhite);
    progressView_->setTrackTintColor(QColor(0, 0, 0, 204));
    view()->addSubview(progressView_);
}

void MapDownloadProgressViewController::viewDidLayoutSubviews()
{
    const double width = view()->bounds().width(), height = view()->bounds().height();
    const double barHeight = progressView_->intrinsicContentSize().height();
    const FrameLayout layout(*view(), width, FrameLayout::Purpose::Place);
    // The columns leave small gaps: the title spans 5% to 68% of the width, the percentage 70% to
    // 79% and the bar 80% to 97%. The bar keeps its own height and is centred: 2 high in a strip
    // of 44, it starts at 21.
    layout.place(*progressTitleLabel_, {0.05 * width, 0, 0.63 * width, height});
    layout.place(*progressPercentageLabel_, {0.7 * width, 0, 0.09 * width, height});
    layout.place(*progressView_, {0.8 * width, (height - barHeight) / 2, 0.17 * width, barHeight});
}
