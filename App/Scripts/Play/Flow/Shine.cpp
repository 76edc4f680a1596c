// White flashes over the board's cells, one by one or as a sweep, and cells that light up in a gem's colour. The flag
// `isShining` of the cells lets one kind of shine have the board at a time.

#include "App/Scripts/Play/Flow/Flow.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Core/Random.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppGameAnimations)

void CellShine_cleanup(const Actor& cell) {
  cell.KillTaggedScripts("CellShine");
  cell["shine"].StopFade();
  cell["shine"].visible = false;
}

SCRIPT(CellShine, Actor cell) {
  const Actor shine = cell["shine"];
  shine.StopFade();
  if (cell["missingSquare"]) return;
  shine.alpha = 200;
  shine.size = cell.size;
  shine.visible = true;
  ScriptDelay(Slowed(100));
  FadeOut(shine, Slowed(200));
  ScriptDelay(Slowed(200));
}

// From the top left corner to the bottom right one, a diagonal at a time.
SCRIPT(BoardShine, Actor cells) {
  if (cells["isShining"]) return;
  cells["isShining"] = true;
  const int width = cells["boardWidth"].Integer(), height = cells["boardHeight"].Integer();
  for (int diagonal = 0; diagonal < width + height - 1; ++diagonal) {
    for (int x = 0; x < width; ++x) {
      if (const Actor cell = CellAt(cells, x, diagonal - x)) cell.AddScript("CellShine");
    }
    ScriptDelay(Slowed(40));
  }
  cells["isShining"] = false;
}

SCRIPT(Playing, Actor views) {
  for (;;) {
    ScriptDelay(RandomInteger(60000, 120000));
    views["AllBoardCells"].AddScript("BoardShine");
  }
}

void LightCell(const Actor& cell, const std::string& colorName) {
  const Actor highlight = cell["highlight"];
  highlight.StopFade();
  highlight.image = "slot_highlight_" + colorName + ".png";
  highlight.size = cell.size;
  highlight.alpha = 255;
  highlight.layer = 1;
  highlight.extraScale = {1, 1};
  highlight.visible = true;
}

void UnlightCell(const Actor& cell) {
  cell["highlight"].StopFade();
  cell["highlight"].visible = false;
}

SCRIPT(Cell_Touched, Actor cell, std::string colorName) {
  LightCell(cell, colorName);
  FadeOut(cell["highlight"], 500);
}

SCRIPT(Cell_GemSwipe, Actor cell, std::string colorName) { LightCell(cell, colorName); }
SCRIPT(Cell_UnGemSwipe, Actor cell) { UnlightCell(cell); }
