#pragma once

// Notified when the user cancels loading.
class LoadingViewDelegate
{
public:
    virtual ~LoadingViewDelegate() = default;
    virtual void loadingViewCloseButtonPressed() = 0;
};
