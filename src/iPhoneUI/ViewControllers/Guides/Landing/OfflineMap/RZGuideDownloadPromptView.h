#pragma once

#include "Platform/Views/UIView.h"

class OfflineMapPrompt;
class UIButton;
class UILabel;

// A strip with the state of the offline map, a round button, and a bar behind them that fills with the progress.
class RZGuideDownloadPromptView : public UIView
{
public:
    struct Colors
    {
        QColor text, progress, button, buttonWhenStored;
    };

    RZGuideDownloadPromptView(const Colors &colors, std::function<void()> tapped);

    void show(const OfflineMapPrompt &prompt);
    void layoutSubviews() override;

private:
    const Colors colors_;
    const std::shared_ptr<UILabel> promptLabel_;
    const std::shared_ptr<UIButton> promptButton_;
    const std::shared_ptr<UIView> progressView_;
    double progress_ = 0;
};
