#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class UIFont;
class URLImageView;

// An attraction: its photo beside its name, a few tags and a line of text.
class RZAttractionListTableViewCell : public UITableViewCell
{
public:
    struct Content
    {
        QString title, subtitle;
        std::vector<std::shared_ptr<UILabel>> tags;
        QUrl photoURL;
    };

    RZAttractionListTableViewCell(const UIFont &titleFont, const Content &content);
};

// White capitals on yellow.
std::shared_ptr<UILabel> tagForNearestLandmarkCellWithText(const QString &text);
