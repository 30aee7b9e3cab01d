#pragma once

#include "Platform/Containers/UIActionSheet.h"

#include <QStringList>

// A sheet made in one go: first the button that destroys something, last the one that cancels, each if it has a title.
class RKActionSheet : public UIActionSheet, public UIActionSheetDelegate
{
public:
    using ClickAction = std::function<void(RKActionSheet &sheet, int index)>;

    // `onClicked` runs when the sheet has gone.
    RKActionSheet(const QString &title, const QString &cancelButtonTitle, const QString &destructiveButtonTitle,
                  const QStringList &otherButtonTitles, ClickAction onClicked);

    void actionSheetDidDismiss(UIActionSheet &sheet, int index) override;

private:
    const ClickAction didClickAction_;
};
