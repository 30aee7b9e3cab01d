#pragma once

#include "Platform/Scrolling/UITableViewCell.h"

class AnswerButtons;
class UIStackView;

// A self-sizing card with a suggestion to accept or decline.
class RZSearchAssistantTableViewCell : public UITableViewCell
{
public:
    explicit RZSearchAssistantTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                            const QString &reuseIdentifier = {});

    // An empty header takes no space.
    void setHeaderText(const QString &text);
    void setTitleText(const QString &text);
    void setSubtitleText(const QString &text);
    void setYesText(const QString &text);
    void setNoText(const QString &text);

    void setApplyBlock(std::function<void()> block) { applyBlock_ = std::move(block); }
    void setNopeBlock(std::function<void()> block) { nopeBlock_ = std::move(block); }

protected:
    // Inserted before the header.
    void addPicture(const std::shared_ptr<UIView> &picture);

private:
    void arrange();

    const std::shared_ptr<UILabel> headerLabel_, titleLabel_, subtitleLabel_;
    const std::shared_ptr<AnswerButtons> answers_;
    std::shared_ptr<UIStackView> header_;
    std::function<void()> applyBlock_, nopeBlock_;
};
